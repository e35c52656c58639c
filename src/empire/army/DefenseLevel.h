// The levels of the defence, and what the running battle has counted and collected.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

class DefenseLevel {
public:
    using Items = std::map<BlockPropType, int>;

    // The purse with which every battle begins.
    static constexpr float StartGold = 200;

    int64_t id = 0;
    int level_id = 0;
    // Idioms to solve.
    int idiom_num = 0;
    int lv = 0, best_lv = 0, play = 0;
    // The purse and the gains of the running battle.
    float gold = 0, food = 0, area = 0;
    // Booked over all plays.
    int earn_gold = 0, earn_food = 0;
    // What waits in the hall after a victory.
    int reward_gold = 0, reward_food = 0;
    int camp_hp = 0, successed = 0, failed = 0, waves = 0;
    // The text on the king's flag, and the one flashed at the start.
    std::string info, note;
    // The cells of camp and king, as "x,y".
    std::string pos, king_pos;
    int prop_num = 0, item_num = 0, nature_num = 0;
    float idiom_pow = 0;
    int shooter = 0, shield_shooter = 0, dog = 0, killed = 0, guarder_num = 0;
    // What was collected, as "101=2&304=1".
    std::string item_datas;
    // The force of a wave that has no row of its own.
    int villager = 0, hercules = 0, robber = 0, shield = 0, ladder = 0, wild = 0, orc = 0, wild_boss = 0, orc_boss = 0,
        warrior = 0, cavalry = 0, cavalry_heavy = 0;
    // Siege engines, as "level,count".
    std::string chariots, gunbogies;
    // Above 0 the idioms come from the dictionary; 1 lays the first one horizontally.
    int free = 0, hor = 0;
    // Upgrades bought in this level.
    int ad_atk = 0, ad_def = 0;

    FIELDS(id, level_id, idiom_num, lv, best_lv, play, gold, food, area, earn_gold, earn_food, reward_gold, reward_food,
           camp_hp, successed, failed, waves, info, note, pos, king_pos, prop_num, item_num, nature_num, idiom_pow,
           shooter, shield_shooter, dog, killed, guarder_num, item_datas, villager, hercules, robber, shield, ladder,
           wild, orc, wild_boss, orc_boss, warrior, cavalry, cavalry_heavy, chariots, gunbogies, free, hor, ad_atk,
           ad_def)
    KEY(id)

    // ---- The running battle
    // The level to play, the wave that runs, and the idioms that are solved.
    static inline int DefCurrentLevelId = -1, WaveId = 0, IdiomFinishedNum = 0;
    // The cells of camp and king, which `Init` sets.
    static inline int start_x = 0, start_y = 0, king_x = 0, king_y = 0;
    // What the level's idioms carry, and what of it was collected, in the order of finding.
    static inline Items items;
    static inline std::vector<std::pair<BlockPropType, int>> items_collected;

    // ---- Choosing a level
    // Reads the row of `DefCurrentLevelId` afresh, and in the defence what was collected there.
    static std::optional<DefenseLevel> &CurrentLevelData();
    // That row as it was last read; read now while there is none.
    static std::optional<DefenseLevel> &CurrentLevel();
    // The row of any level.
    static std::optional<DefenseLevel> GetLevel(int level_id);
    // Every level.
    static std::vector<DefenseLevel> GetLevels();
    // The highest level that was won; 0 before the first.
    static int DefBestLevelId();
    // A spare wave number that the battle doesn't use.
    static int CurrentWaveId();
    // Sets it, to 1 at the least.
    static void SetCurrentWaveId(int wave);
    // Writes the current row.
    static void Update();

    // ---- The current row. Without one, readers give 0 and writers do nothing; writers save.
    // The battle's purse.
    static float Gold();
    // Alias of Gold.
    static float GetGold() { return Gold(); }
    // The food gathered.
    static float Food();
    // The land gained.
    static float GetArea();
    // Adds to the purse.
    static void AddGold(float amount);
    // Takes from the purse, also below 0.
    static void UseGold(float amount) { AddGold(-amount); }
    // Adds to the food.
    static void AddFood(float amount);
    // Adds to the land.
    static void AddArea(float amount);
    // Sets the purse, adds crossbows to the stock, and gives the gold.
    static float InitLevelData(int gold, int bow);
    // The dogs that were killed.
    static int Dog();
    // Sets that number without saving.
    static void SetDog(int killed);
    // Whether the idioms come from the dictionary.
    static bool Free();
    // The idioms to solve.
    static int IdiomNum();
    // Whether all of them are solved.
    static bool IsFinishedIdiom() { return IdiomFinishedNum >= IdiomNum(); }
    // The number of waves.
    static int WavesTotal();
    // Whether the last wave is over.
    static bool WavesFinished() { return WavesTotal() == 0 || WavesTotal() < WaveId; }
    // Counts abilities that were activated.
    static void UpdatePropNum(int prop_num);
    // Counts nature powers that were gained.
    static void UpdateNatureNum(int prop_num);
    // Whether the level may still give uses of nature powers.
    static bool HasNatureLeft();
    // Counts an upgrade of attack or of defence.
    static void UpgradeUpdate(bool isAtk, bool isGold);

    // ---- Results
    // Saves the player after a victory.
    static void PassDefLevel();
    // Pays a victory's reward into the treasury and gives the gold.
    static float Take(int gold, int food);
    // Pays the gold and land that a defeat costs, and gives the gold. More than the treasury holds would be borrowed.
    static float Pay(int gold, int area);
    // Takes gold and food from the empire, past the ledger.
    static void Lose(int gold, int food);
    // Counts a victory or a defeat; a victory leaves its prize in the hall.
    static void UpdateStatus(bool isSuccess, int item_num = 0);

    // ---- Beginnings
    // Sets the cells of camp and king and fills the purse for a battle.
    static void Init();
    // Forgets the battle before a replay.
    static void Reset();
    // Forgets what the level's idioms carry.
    static void ResetItems() { items.clear(); }
    // Forgets items, purses, earnings and upgrades of all levels; which were won stays.
    static void Restart();

    // ---- Items
    // Adds the items of a text to those that were collected.
    static void ParsePropItems(const std::string &data);
    // Counts one collected item; false when the level has no more of it.
    static bool Collect(BlockPropType subType);
    // Saves what was collected.
    static void CollectedUpdate();
    // How many of a kind are still to be collected.
    static int GetItemNum(BlockPropType subType);
    // A requirement of gold and of the items of a text.
    static Items ParseRequireItems(int gold, const std::string &data);
    // Whether the gates, weapons and gold of a requirement are in stock.
    static bool StartCheck(const Items &items);
};

}  // namespace Orvane::Game::Lumbrell
