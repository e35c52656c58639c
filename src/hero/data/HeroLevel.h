// The levels of the campaign, the player's progress on them, and the run that is being played.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"
#include "hero/data/HeroLevelEnemy.h"

namespace Orvane::Game::Lumbrell::Hero {

// The columns of a level that play changes. Saving a level writes only these.
class LevelProgress : public BaseModel {
public:
    int hero_level_id = 0;
    // Above 0: it cannot be entered; it is passed.
    int locked = 0, status = 0;
    // What the server has booked of the first pass's rewards, of papers, of runs and of claims.
    float land_get = 0, popul_get = 0, food_get = 0, gold_get = 0;
    int dp_weapon = 0, dp_armour = 0, dp_fist = 0, dp_shoe = 0, dp_belt = 0, dp_neck = 0;
    int play_successed = 0, play_failed = 0, key = 0, book = 0, treasure_box = 0;
    // The play day of the last win, and the sums of all runs.
    int play_d = 0, kill_total = 0;
    float time_total = 0;

    MORE_FIELDS(BaseModel, hero_level_id, locked, status, land_get, popul_get, food_get, gold_get, dp_weapon, dp_armour,
                dp_fist, dp_shoe, dp_belt, dp_neck, play_successed, play_failed, key, book, treasure_box, play_d,
                kill_total, time_total)
    KEY(hero_level_id)
};

struct LevelRun;

class HeroLevel : public LevelProgress {
public:
    Hero::RegionType region_type{};
    GroundTileType tile_type{};
    Hero::MapType map_type{};
    RoadType road_type{};
    // Its number in the campaign, by which everything else knows it, and in its region.
    int lv = 0, sub_lv = 0;
    // Seconds until the boss comes.
    float duration = 0;

    // ---- The boss and its fence. Numbers count when they are above 0.
    HeroBlockSubType boss{};
    float boss_spd = 0, boss_atk = 0, boss_hp = 0;
    BlockPropType boss_wpn_type{};
    float boss_wpn_cd = 0, boss_wpn_spd = 0, boss_wpn_atk = 0, boss_wpn_dis = 0;
    int boss_wpn_td = 0, boss_wpn_num = 0, boss_wpn_frag_num = 0;
    HeroBossSkillType boss_skill{};
    BlockFormationType formation_type{};
    BlockFormationMaterialType formation_mat{};
    float formation_atk = 0, monster_atk = 0;

    // How often a run may take all offers, change them or skip them; they count only in the server's copy.
    int upg_all = 0, upg_change = 0, upg_skip = 0;
    // Experience: needed for the next level, gathered, levels reached; the need's base, its step, the step's growth.
    float exp = 0, exp_cur = 0, exp_lv = 0, exp_base = 0, exp_incr = 0, exp_uprate = 0;
    // Level-ups that still wait for their offer.
    int upgrade_num = 0;
    // The rewards of the first pass.
    float land = 0, popul = 0, food = 0, gold = 0;
    std::string note, name, info;
    int revive = 0, created_at = 0, updated_at = 0;
    // Only the server's copy has them.
    std::vector<HeroLevelEnemy> hero_level_enemies;

    MORE_FIELDS(LevelProgress, region_type, tile_type, map_type, road_type, lv, sub_lv, duration, boss, boss_spd,
                boss_atk, boss_hp, boss_wpn_type, boss_wpn_cd, boss_wpn_spd, boss_wpn_atk, boss_wpn_dis, boss_wpn_td,
                boss_wpn_num, boss_wpn_frag_num, boss_skill, formation_type, formation_mat, formation_atk, monster_atk,
                upg_all, upg_change, upg_skip, exp, exp_cur, exp_lv, exp_base, exp_incr, exp_uprate, upgrade_num, land,
                popul, food, gold, note, name, info, revive, created_at, updated_at, hero_level_enemies)
    MORE_NOT_STORED(BaseModel, hero_level_enemies)

    // ---- The table
    // The row of a level.
    static std::optional<HeroLevel> GetLevel(int lv);
    static std::optional<HeroLevel> GetLevelByLv(int lv) { return GetLevel(lv); }
    // A region's levels in their order.
    static std::vector<HeroLevel> GetHeroRegionLevels(Hero::RegionType regionType);
    // The first level of a region that is not passed; once all are, the first region answers with its last.
    static std::optional<HeroLevel> GetUnlockedRegionLevel(Hero::RegionType regionType);
    // The first level of all that is not passed.
    static std::optional<HeroLevel> GetLockedLevel();
    // The level after this one.
    static std::optional<HeroLevel> GetNextRegionLevel(int lv);
    // The levels won today.
    static std::vector<HeroLevel> GetHeroForPlayDay();
    // The number of the last passed level, or 0.
    static int BestLevelId();
    // Saves a level's progress.
    static void Update(const LevelProgress &level);
    // Saves the current level's progress.
    static void Update();
    // Writes the book count into every level of a region.
    static void UpdateBook(int book, Hero::RegionType regionType);
    // Lets the player enter the level after this one.
    static void UnlockNextLevel(int lv);

    // ---- The run
    // The number of the level being played, or -1.
    static inline int currentLv = -1;
    // All that lasts from one Init to the next.
    static LevelRun &Run();
    // Begins a run on a level, or with 0 on the next one of the first region; false when there is no such level.
    static bool Init(int levelLv);
    // Forgets the run.
    static void Reset();
    // The run's own copy of its level, read at first need; null when there is none.
    static HeroLevel *CurrentLevelData();
    // Reads that copy afresh.
    static HeroLevel *GetCurrentLevelData();
    // Lays the server's copy of the current level over the run's; that of another level is ignored.
    static void SetCache(const HeroLevel &cache);
    // Shows the level's ground and road.
    static void Display();
    // Marks the level as passed in the table and opens what follows. The run's copy stays as it was.
    static void OnGameSuccess();
    // The kinds of monster whose waves have begun, with the latest ten times more.
    static std::vector<HeroBlockSubType> Monsters();

    // ---- Columns of the current level, with plain answers where there is none
    static Hero::RegionType RegionType();
    static int CurrentSubLv();
    static float Time();
    static Hero::MapType MapType();
    static HeroBlockSubType Boss();
    static bool IsPassed();

    // ---- The first pass's rewards that are still to be had
    static float Land();
    static float Popul();
    static float Food();

    // ---- Experience
    // Gathered towards the next level.
    static float ExpCur();
    // Needed for the next level, at least 1.
    static float Exp();
    // Level-ups so far.
    static float ExpLv();
    // Level-ups that wait for their offer.
    static int UpgradeNum();
    static void SetUpgradeNum(int count);
    // Adds a pickup's experience at the hero's rate, and turns full bars into level-ups: 14 at most.
    static void AddExpCur(float value);
    // By how much the need grows with each level just now.
    static float ExpIncrTemp();
};

// The state of a run. None of it is saved.
struct LevelRun {
    std::optional<HeroLevel> currentLevelData;
    // How often the offers were taken whole, changed and skipped; deaths; orbs collected.
    int upgAll = 0, upgChange = 0, upgSkip = 0, failedNum = 0, expNum = 0;
    // The present step of the need for experience; 0 or less is the level's own.
    float expIncrTemp = -1;
};

}  // namespace Orvane::Game::Lumbrell::Hero
