/*
 * Holds the spawn rows of a level for the length of a run and picks the wave that is due. Rows
 * enter the cache from the server or, at the first read, from the table, and are handed out as
 * shared objects. A server list put in later replaces those objects, so ticks counted on the old
 * ones are not carried over.
 */
#include "hero/data/HeroLevelEnemy.h"

#include <map>

#include "data/DBController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroLevelEnemy);

namespace {

// The rows of this run, by level.
std::map<int, HeroLevelEnemy::Rows> cache;

// Keeps rows as those of a level.
void Keep(int lv, const std::vector<HeroLevelEnemy> &rows) {
    HeroLevelEnemy::Rows &kept = cache[lv];
    kept.clear();
    for (const HeroLevelEnemy &row : rows) kept.push_back(std::make_shared<HeroLevelEnemy>(row));
}

}  // namespace

HeroLevelEnemy::Rows HeroLevelEnemy::GetLevelEnemys(int lv) {
    // A level without rows is kept as an empty list, so it is not queried again.
    if (!cache.contains(lv))
        Keep(lv, DBController::DB().List<HeroLevelEnemy>(
                     "SELECT * FROM HeroLevelEnemy WHERE lv = ? ORDER BY time_st, hero_level_enemy_id", lv));
    return cache[lv];
}

void HeroLevelEnemy::SetCache(const std::vector<HeroLevelEnemy> &rows) {
    if (!rows.empty()) Keep(rows.front().lv, rows);
}

void HeroLevelEnemy::Reset() { cache.clear(); }

HeroLevelEnemy::Rows HeroLevelEnemy::Monsters() {
    Rows wave;
    for (const auto &row : GetLevelEnemys(HeroLevel::currentLv)) {
        if (float(row->time_st) > HeroUser::Time()) continue;
        // With rows at 0, 0, 30 and 60 and the time at 45, the two at 0 are gathered, 30 displaces
        // them and 60 is skipped, which leaves the row at 30. The result does not depend on the
        // rows being sorted.
        if (!wave.empty() && row->time_st > wave.front()->time_st) wave.clear();
        if (wave.empty() || row->time_st == wave.front()->time_st) wave.push_back(row);
    }
    return wave;
}

}  // namespace Orvane::Game::Lumbrell::Hero
