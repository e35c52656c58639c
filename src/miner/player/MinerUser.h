// The miner's one row: gold, score, levels, switches, and where the running game stands.
#pragma once

#include <deque>
#include <map>
#include <memory>
#include <string>

#include "data/purse/BlockPropType.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class MinerUser {
public:
    int id = 0, miner_id = 0;
    // Of the present game, and of all games.
    float gold = 0, total_gold = 0;
    float score = 0;
    int lv = 0, best_lv = 0;
    float hp = 0;
    int x = 0, y = 0, play_at = 0, died_at = 0;
    std::string level_datas;
    int play = 0;
    // 1 is on.
    float sound = 0, music = 0;

    FIELDS(id, miner_id, gold, total_gold, score, lv, best_lv, hp, x, y, play_at, died_at, level_datas, play, sound,
           music)
    KEY(miner_id)

    // ---- The row
    // Loaded at first need.
    static MinerUser &Data();
    // Whether it has been loaded.
    static bool HasData() { return bool(data); }
    // Reads the row, or makes it, with both switches on.
    static MinerUser Get();
    // A new game begins.
    static void InitUser();
    // Writes a row whole; without one, the loaded row.
    static void Update(const MinerUser *user = nullptr);
    // Writes down where the running game stands.
    static void saveLevelData();
    // Raises the best level to this one.
    static void UpdateLevel(int lv);
    // Back to the first level with full health, without score and gold.
    static void Reset();
    // Resets, and forgets where the game stood.
    static void resetAll();
    // Stores this row unless there is one, and loads what is stored.
    static void CreateUser(MinerUser user);
    // Does nothing: the row is loaded at first need.
    static void Init() {}
    // The row's key, or -1 before it is loaded.
    static int getUserid() { return data ? data->miner_id : -1; }

    // ---- The switches
    // Turns the music on or off, and stores that at once.
    static void ToggleMusic();
    // Turns the effects on or off, and stores that at once.
    static void ToggleSound();

    // ---- Score and gold

    // What so many blocks score that break at once.
    static constexpr int ScoreOf(int number) { return 5 * number * number; }
    // Scores so many blocks that broke at once.
    static void AddScore(int number);
    // The score of this level.
    static float getScore() { return data ? data->score : 0; }
    // Sets the score to 0, on the screen too.
    static void resetScore();
    // Writes only the score.
    static void updateScore();
    // Adds to the gold of this game and of all games.
    static void AddGold(float number);
    // Writes only the gold of this game.
    static void UpdateCoins();
    // The gold of this game.
    static float Gold() { return data ? data->gold : 0; }

    // ---- Treasures that the next levels must hide
    // Takes the next one off the list; `empty` when there is none.
    static BlockType GetItem();
    // Lists twice as many as the court has ordered.
    static void InitItem(const std::map<BlockPropType, int> &datas);
    // How many crystals the bag holds.
    static int GetBagCapacity() { return 10; }
    // How many more fit in.
    static int getPropsBalance();

    // ---- Small stored values
    // Whether a game was ever begun.
    static bool StartNewGame();
    static void SetStartNewGame(bool value);
    // The column in which the miner stood last, or a random one.
    static int PlayerPositionX();
    static void SetPlayerPositionX(int x);
    // The mark of a purchase under way; every level clears it.
    static int Buying();
    static void SetBuying(int value);
    // The keys for locked stones.
    static int BlockBronzeKey();
    static void SetBlockBronzeKey(int value);

    static inline std::deque<BlockType> itemLists;

private:
    static inline std::shared_ptr<MinerUser> data;
};

}  // namespace Orvane::Game::Lumbrell::Miner
