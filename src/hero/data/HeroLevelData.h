// The server's record of the player's progress on each level.
#pragma once

#include <string>
#include <vector>

#include "foundation/net/BaseModel.h"
#include "hero/data/LevelTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

struct HeroLevelData {
    int id = 0, hero_level_id = 0, status = 0;
    RegionType region_type{};
    int lv = 0, sub_lv = 0, treasure_box = 0;
    // What the player has had of the level's rewards.
    float land = 0, popul = 0, food = 0, gold = 0;
    int dp_weapon = 0, dp_armour = 0, dp_fist = 0, dp_neck = 0, dp_shoe = 0, dp_belt = 0;
    int play_successed = 0, play_failed = 0, revive = 0, key = 0, book = 0;
    std::string note, name, info;
    int play_d = 0, created_at = 0, updated_at = 0;
    float duration = 0, kill = 0;

    FIELDS(id, hero_level_id, status, region_type, lv, sub_lv, treasure_box, land, popul, food, gold, dp_weapon,
           dp_armour, dp_fist, dp_neck, dp_shoe, dp_belt, play_successed, play_failed, revive, key, book, note, name,
           info, play_d, created_at, updated_at, duration, kill)

    // The server's list has been merged since the program started.
    static inline bool IsUpdated = false;
};

class HeroLevelDatas : public BaseModel {
public:
    std::vector<HeroLevelData> lists;

    MORE_FIELDS(BaseModel, lists)

    // Merges the list into the table of levels, and opens the levels and regions that it has earned.
    static void Update(const HeroLevelDatas &levels);
};

}  // namespace Orvane::Game::Lumbrell::Hero
