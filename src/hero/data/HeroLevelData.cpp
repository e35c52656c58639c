/*
 * Brings the table of levels into line with the server's list. Each record whose level exists
 * locally overwrites that row's progress, while the highest passed number is gathered on the way.
 * Only after all rows are saved are the first unpassed level and the regions up to that number
 * opened, because the search for that level reads the saved statuses.
 */
#include "hero/data/HeroLevelData.h"

#include <algorithm>

#include "data/DBController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroRegion.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// Saves the server's record of a level in its row.
void Merge(const HeroLevelData &item, LevelProgress level) {
    level.status = item.status;
    level.play_successed = item.play_successed;
    level.play_failed = item.play_failed;
    level.key = item.key;
    level.book = item.book;
    level.treasure_box = item.treasure_box;
    // The server's `land` is what the player has already received, whereas `land` in the level's
    // row is the full reward; hence the `_get` columns here.
    level.land_get = item.land;
    level.popul_get = item.popul;
    level.food_get = item.food;
    level.gold_get = item.gold;
    level.dp_weapon = item.dp_weapon;
    level.dp_armour = item.dp_armour;
    level.dp_fist = item.dp_fist;
    level.dp_shoe = item.dp_shoe;
    level.dp_belt = item.dp_belt;
    level.dp_neck = item.dp_neck;
    // A passed level must stay open; for the others the row keeps its own lock.
    if (level.status > 0) level.locked = 0;
    HeroLevel::Update(level);
    // Without a duration the boss would never come.
    if (item.duration >= 1)
        DBController::DB().Execute("UPDATE HeroLevel SET duration = ? WHERE lv = ?", item.duration, item.lv);
}

}  // namespace

void HeroLevelDatas::Update(const HeroLevelDatas &levels) {
    // Set before the check for an empty list, so an answer without records counts as merged too.
    HeroLevelData::IsUpdated = true;
    if (levels.lists.empty()) return;
    // Starting at 1 opens the regions with `lv` up to 1 even for a player who has passed nothing.
    int best = 1;
    for (const HeroLevelData &item : levels.lists) {
        const auto level = HeroLevel::GetLevel(item.lv);
        if (!level) continue;
        Merge(item, *level);
        if (item.status > 0) best = std::max(best, item.lv);
    }
    if (auto next = HeroLevel::GetLockedLevel()) {
        next->locked = 0;
        HeroLevel::Update(*next);
    }
    HeroRegion::UnlockRegion(best);
}

}  // namespace Orvane::Game::Lumbrell::Hero
