// The run that is being played: its level, the server's copy, experience and victory.
#include <algorithm>
#include <cmath>

#include "foundation/util/TimeHelper.h"
#include "hero/data/DataHooks.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroLevelIdiom.h"
#include "hero/data/HeroRegion.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// The cap holds for what the server's copy brings and again in LevelUp, because a row that comes
// straight from GetLevel has not passed through TakeGiven.
constexpr float MostExpUprate = 0.3f;
constexpr int MostLevelUpsAtOnce = 14, LevelsInFirstRegion = 3, LevelsInRegion = 9;
constexpr size_t WeightOfLatestMonster = 10;

// A column of the current level, or a plain answer without one.
template <class T, class Record> T Column(T Record::*column, T otherwise = {}) {
    const HeroLevel *level = HeroLevel::CurrentLevelData();
    return level ? level->*column : otherwise;
}

// Takes the columns that the server's copy sets only when it has a value for them.
void TakeGiven(const HeroLevel &cache, HeroLevel &level) {
    using Row = HeroLevel;
    if (cache.duration >= 1) level.duration = cache.duration;
    if (int(cache.boss) >= 1) level.boss = cache.boss;
    // Tile 0 is a tile like the others, so only a negative number means no value here, while a
    // boss of 0 is passed over.
    if (int(cache.tile_type) >= 0) level.tile_type = cache.tile_type;
    if (cache.exp_uprate > 0) level.exp_uprate = std::min(cache.exp_uprate, MostExpUprate);
    for (const auto column : {&Row::boss_spd, &Row::boss_atk, &Row::boss_hp, &Row::land, &Row::popul, &Row::food,
                              &Row::gold, &Row::monster_atk})
        if (cache.*column > 0) level.*column = cache.*column;
}

// Takes the columns that the server's copy always sets.
void TakeAlways(const HeroLevel &cache, HeroLevel &level) {
    using Row = HeroLevel;
    level.map_type = cache.map_type;
    level.road_type = cache.road_type;
    level.formation_type = cache.formation_type;
    level.formation_mat = cache.formation_mat;
    for (const auto column : {&Row::upg_all, &Row::upg_change, &Row::upg_skip}) level.*column = cache.*column;
    // A copy that comes late must not shorten the bar of a run that has already levelled up.
    if (level.exp_lv < 1) level.exp = cache.exp;
    for (const auto column : {&Row::exp_base, &Row::exp_incr, &Row::formation_atk, &Row::boss_wpn_cd,
                              &Row::boss_wpn_spd, &Row::boss_wpn_atk, &Row::boss_wpn_dis})
        level.*column = cache.*column;
}

// Turns one full bar into a level-up, and makes the next bar longer.
void LevelUp(HeroLevel &level) {
    // The full bar is taken off before exp changes, so the surplus carries over. With exp_base 10,
    // exp_incr 5 and exp_uprate 0.2 the bar goes from 10 to 10 + 1 * 5 = 15 and then to 10 + 2 * 6
    // = 22, because the increment grows to 6 only after the first new bar is set.
    level.exp_cur -= HeroLevel::Exp();
    level.exp_lv += 1;
    level.exp = (level.exp_base > 0 ? level.exp_base : 1) + level.exp_lv * HeroLevel::ExpIncrTemp();
    ++level.upgrade_num;
    const float growth = std::min(level.exp_uprate, MostExpUprate);
    if (growth > 0) HeroLevel::Run().expIncrTemp = (1 + growth) * HeroLevel::ExpIncrTemp();
}

}  // namespace

LevelRun &HeroLevel::Run() {
    static LevelRun run;
    return run;
}

bool HeroLevel::Init(int levelLv) {
    // Comes before the lookup, so that a failed Init leaves no run and currentLv at -1 instead of
    // the previous level.
    Reset();
    const auto start = levelLv > 0 ? GetLevel(levelLv) : GetUnlockedRegionLevel(Hero::RegionType::ShiWaiTaoYuan);
    if (!start) return false;
    currentLv = start->lv;
    HeroLevel &level = Run().currentLevelData.emplace(*start);
    level.exp = level.exp_base;
    level.exp_cur = level.exp_lv = level.exp_uprate = 0;
    level.upgrade_num = level.upg_all = level.upg_change = level.upg_skip = 0;
    HeroLevelIdiom::Idioms();
    return true;
}

void HeroLevel::Reset() {
    Run() = {};
    currentLv = -1;
    HeroLevelIdiom::Reset();
    HeroLevelEnemy::Reset();
}

// Loads the row when it is first needed. The pointer leads into Run() and holds only until Reset,
// Init or GetCurrentLevelData replaces the row; it is null when there is no level to load.
HeroLevel *HeroLevel::CurrentLevelData() {
    return Run().currentLevelData ? &*Run().currentLevelData : GetCurrentLevelData();
}

// Replaces the run's row with the one from GetLevel, so experience and server columns held only in
// the run are dropped. CurrentLevelData therefore calls it only while the run has no row.
HeroLevel *HeroLevel::GetCurrentLevelData() {
    std::optional<HeroLevel> &level = Run().currentLevelData;
    level = currentLv > 0 ? GetLevel(currentLv) : std::nullopt;
    return level ? &*level : nullptr;
}

void HeroLevel::Update() {
    if (const HeroLevel *level = CurrentLevelData()) Update(*level);
}

void HeroLevel::SetCache(const HeroLevel &cache) {
    HeroLevel *level = CurrentLevelData();
    // A copy for another level changes neither the row nor the enemies.
    if (!level || level->lv != cache.lv) return;
    TakeGiven(cache, *level);
    TakeAlways(cache, *level);
    HeroLevelEnemy::SetCache(cache.hero_level_enemies);
}

void HeroLevel::Display() {
    const GroundTileType tile = Column(&HeroLevel::tile_type);
    if (tile > GroundTileType::TileMain) SceneryHooks::showGround(tile);
    SceneryHooks::showRoad(MapType(), Column(&HeroLevel::road_type));
}

void HeroLevel::OnGameSuccess() {
    // Takes a row of its own instead of the run's copy, so that the battle's experience and the
    // server's columns are not written along with the victory.
    auto won = GetLevel(currentLv);
    if (!won) return;
    const bool endsRegion = won->sub_lv == LevelsInFirstRegion || won->sub_lv == LevelsInRegion;
    if (won->region_type == Hero::RegionType::ShiWaiTaoYuan && endsRegion)
        HeroRegion::UnlockNextRegion(won->region_type);
    // The first win alone sets the status and the day; a replay keeps both. The two unlocking
    // calls below run after each win.
    if (won->status < 1) {
        won->status = 1;
        won->play_d = TimeHelper::PlayDay();
        Update(*won);
    }
    HeroRegion::UnlockRegion(won->lv);
    UnlockNextLevel(won->lv);
}

std::vector<HeroBlockSubType> HeroLevel::Monsters() {
    std::vector<HeroBlockSubType> kinds;
    for (const auto &row : HeroLevelEnemy::GetLevelEnemys(currentLv))
        if (float(row->time_st) <= HeroUser::Time()) kinds.push_back(row->monster_type);
    // The list is for drawing at random, and the repeats weight it: three different kinds that
    // have begun give 13 entries, 11 of them the last kind. An empty list must stay empty, as it
    // has no back().
    if (!kinds.empty()) kinds.resize(kinds.size() + WeightOfLatestMonster, kinds.back());
    return kinds;
}

RegionType HeroLevel::RegionType() { return Column(&HeroLevel::region_type); }
int HeroLevel::CurrentSubLv() { return Column(&HeroLevel::sub_lv); }
float HeroLevel::Time() { return Column(&HeroLevel::duration); }
MapType HeroLevel::MapType() { return Column(&HeroLevel::map_type); }
HeroBlockSubType HeroLevel::Boss() { return Column(&HeroLevel::boss, HeroBlockSubType::BossSoldier1); }
bool HeroLevel::IsPassed() { return Column(&HeroLevel::status) > 0; }

// All or nothing: with land at 100 and land_get at 40 the answer is 100, not 60, and once land_get
// reaches 100 it is 0.
float HeroLevel::Land() {
    const float reward = Column(&HeroLevel::land);
    return reward > Column(&HeroLevel::land_get) ? reward : 0;
}

float HeroLevel::Popul() {
    const float reward = Column(&HeroLevel::popul);
    return reward > Column(&HeroLevel::popul_get) ? reward : 0;
}

// Each win halves the reward: 80 food after two wins is 20. A negative count is raised to 0, or
// the power would enlarge the reward.
float HeroLevel::Food() {
    const int wins = std::max(Column(&HeroLevel::play_successed), 0);
    return Column(&HeroLevel::food) * std::pow(0.5f, float(wins));
}

float HeroLevel::ExpCur() { return Column(&HeroLevel::exp_cur); }
// At least 1, even without a level, so that each pass of the loop in AddExpCur uses up some
// experience.
float HeroLevel::Exp() { return std::max(Column(&HeroLevel::exp), 1.f); }
float HeroLevel::ExpLv() { return Column(&HeroLevel::exp_lv); }
int HeroLevel::UpgradeNum() { return Column(&HeroLevel::upgrade_num); }

void HeroLevel::SetUpgradeNum(int count) {
    if (HeroLevel *level = CurrentLevelData()) level->upgrade_num = count;
}

void HeroLevel::AddExpCur(float value) {
    HeroLevel *level = CurrentLevelData();
    if (!level) return;
    level->exp_cur += HeroUserHelper::GetRealExp() * value;
    // The count runs on from call to call: whichever level-up is the 14th ends its call.
    static int tick = 0;
    // One gain can fill several bars, and Exp() is read anew for each. With bars of 10, 15 and 20,
    // a total of 27 gives two level-ups and leaves 2. What remains after the break waits for the
    // next call.
    while (level->exp_cur >= Exp()) {
        LevelUp(*level);
        tick = (tick + 1) % MostLevelUpsAtOnce;
        if (tick == 0) break;
    }
}

// The run's increment is 0 until a level-up has raised it; until then the row's own column counts.
float HeroLevel::ExpIncrTemp() { return Run().expIncrTemp > 0 ? Run().expIncrTemp : Column(&HeroLevel::exp_incr); }

}  // namespace Orvane::Game::Lumbrell::Hero
