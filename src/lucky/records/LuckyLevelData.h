// One symbol or item of a level, with what the level changes about it. A level, type and theme have one row.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "lucky/rules/BaseProp.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyLevelData : public BaseProp {
public:
    // The rows of a level in the theme that is played.
    static std::vector<LuckyLevelData> GetLevelDatas(int lv);
    // The row of a type in a level.
    static std::optional<LuckyLevelData> GetLevelData(int lv, PropType propType);
    // The price of a type in any level, or 0.
    static int GetLevelDataPrice(PropType propType);
    // Makes a level's rows the definitions of the run, from the built-in text when none are stored.
    static std::vector<LuckyLevelData> InitLevelsData(int lv);
    // Stores an entry, unless this load has had its type before.
    static void Add(int lv, LuckyLevelData data);
    // Stores the entries that the server sent for a level.
    static void Add(int lv, const std::vector<LuckyLevelData> &levelDatas);
    // Writes a row back.
    static void Update(const LuckyLevelData &row);
    // Begins a new load.
    static void Clear() { propTypes.clear(); }

    int lk_level_data_id = 0;
    int lv = 0;
    // The level that the entry was written for.
    int lv_ori = 0;
    // Above 0 the player may own only one.
    int single = 0;
    int price = 0;
    std::string ori_name;
    float hp = 0;

    MORE_FIELDS(BaseProp, lk_level_data_id, lv, lv_ori, single, price, ori_name, hp)
    KEY(lk_level_data_id)
    INDEXED(lv)

private:
    // The types that this load has stored.
    static inline std::vector<PropType> propTypes;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
