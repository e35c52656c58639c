// The catalogue of equipment: a row for each kind and quality. The server's answer to an upgrade has the same form.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/purse/BaseBlockPropTypeHelper.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::Hero {

// What catalogue rows and owned pieces have in common.
class EquipmentValues : public BaseModel {
public:
    BlockPropType type{};
    EquipmentQualityType quality_type{};
    // The drawing paper that raises it; below 1 it follows from the type.
    BlockPropType paper_type{};
    int num = 0, lv = 0, max_lv = 0;
    // The values at this level, and what each further level adds.
    float hp = 0, def = 0, atk = 0, upg_hp = 0, upg_def = 0, upg_atk = 0;
    // Carried along, and read by nobody: abilities follow from the type.
    float inc_hp = 0, inc_atk = 0, inc_bn = 0, inc_rcvr = 0, inc_spd = 0, sec = 0;
    int kill = 0, revive = 0;
    // The note says what this quality adds.
    std::string note, name, describe;
    // Gold and papers spent so far.
    int upg_gold = 0, upg_dp = 0;
    // 1 for a piece that is worn.
    int status = 0;

    MORE_FIELDS(BaseModel, type, quality_type, paper_type, num, lv, max_lv, hp, def, atk, upg_hp, upg_def, upg_atk,
                inc_hp, inc_atk, inc_bn, inc_rcvr, inc_spd, sec, kill, revive, note, name, describe, upg_gold, upg_dp,
                status)
};

class HeroEquipmentData : public EquipmentValues {
public:
    int hero_equipment_data_id = 0;

    MORE_FIELDS(EquipmentValues, hero_equipment_data_id)
    KEY(hero_equipment_data_id)

    // The whole catalogue.
    static std::vector<HeroEquipmentData> GetHeroEquipmentDatas();
    // The six qualities of a piece's kind, the lowest first; none for a code that is no piece.
    static std::vector<HeroEquipmentData> GetHeroEquipmentDatas(BlockPropType type);
    // The row of one code.
    static std::optional<HeroEquipmentData> GetHeroEquipmentData(BlockPropType type);
    // The row of one code, with health and attack raised to a level.
    static std::optional<HeroEquipmentData> GetHeroEquipmentLVData(BlockPropType type, int lv);
};

// The prices of an upgrade at one level.
struct HeroEquipmentValue {
    int gold = 0, paper = 0;

    // The prices at a level.
    static constexpr HeroEquipmentValue At(int lv) {
        constexpr int GoldPerLevel = 1000;
        // The papers that an upgrade costs from a level on, the highest level first.
        constexpr struct {
            int fromLevel, papers;
        } Prices[] = {{101, 1000}, {90, 100}, {80, 80}, {70, 60}, {60, 50}, {50, 40}, {40, 30},
                      {30, 20},    {25, 15},  {21, 10}, {15, 5},  {10, 4},  {7, 3},   {4, 2}};
        for (const auto &price : Prices)
            if (lv >= price.fromLevel) return {lv * GoldPerLevel, price.papers};
        return {lv * GoldPerLevel, 1};
    }
};

}  // namespace Orvane::Game::Lumbrell::Hero
