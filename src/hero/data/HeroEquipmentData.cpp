/*
 * Reads the catalogue of equipment, whole, by kind or by single code, and works out what a piece
 * is worth at a level.
 */
#include "hero/data/HeroEquipmentData.h"

#include "data/DBController.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroEquipmentData);

namespace {

// A kind's codes end in 1 (the kind itself) to 7 (legendary).
constexpr int CodesPerKind = 10, KindDigit = 1, LegendaryDigit = 7;

}  // namespace

std::vector<HeroEquipmentData> HeroEquipmentData::GetHeroEquipmentDatas() {
    return DBController::DB().All<HeroEquipmentData>();
}

std::vector<HeroEquipmentData> HeroEquipmentData::GetHeroEquipmentDatas(BlockPropType type) {
    const int digit = int(type) % CodesPerKind;
    // The kind's own code, ending in 1, gives an empty list, though its row is part of the answer
    // for the others: 1234 yields 1231 to 1237.
    if (digit <= KindDigit || digit > LegendaryDigit) return {};
    const int tens = int(type) - digit;
    return DBController::DB().List<HeroEquipmentData>(
        "SELECT * FROM HeroEquipmentData WHERE type BETWEEN ? AND ? ORDER BY hero_equipment_data_id", tens + KindDigit,
        tens + LegendaryDigit);
}

std::optional<HeroEquipmentData> HeroEquipmentData::GetHeroEquipmentData(BlockPropType type) {
    return DBController::DB().First<HeroEquipmentData>("SELECT * FROM HeroEquipmentData WHERE type = ?", type);
}

std::optional<HeroEquipmentData> HeroEquipmentData::GetHeroEquipmentLVData(BlockPropType type, int lv) {
    auto row = GetHeroEquipmentData(type);
    if (!row) return {};
    // The row describes level 1, so level 4 adds three steps. Only this copy changes, and `def`
    // stays at its base.
    row->hp += row->upg_hp * float(lv - 1);
    row->atk += row->upg_atk * float(lv - 1);
    return row;
}

}  // namespace Orvane::Game::Lumbrell::Hero
