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
    static bool HasData() { return bool(data); }
    static MinerUser Get();
    // A new game begins.
    static void InitUser();
    static void Update(const MinerUser *user = nullptr);
    static void saveLevelData();
    static void UpdateLevel(int lv);
    static void Reset();
    static void resetAll();
    static void CreateUser(MinerUser user);
    static void Init() {}
    static int getUserid() { return data ? data->miner_id : -1; }

    // ---- Score and gold. Breaking n blocks at once scores 5 n².
    static void AddScore(int number);
    static float getScore() { return data ? data->score : 0; }
    static void resetScore();
    static void updateScore();
    static void AddGold(float number);
    static void UpdateCoins();
    static float Gold() { return data ? data->gold : 0; }

    // ---- Treasures that the next levels must hide
    static BlockType GetItem();
    static void InitItem(const std::map<BlockPropType, int> &datas);
    static int GetBagCapacity() { return 10; }
    static int getPropsBalance();

    // ---- Small stored values
    static bool StartNewGame();
    static void SetStartNewGame(bool value);
    // The column in which the miner stood last, or a random one.
    static int PlayerPositionX();
    static void SetPlayerPositionX(int x);
    static int Buying();
    static void SetBuying(int value);
    static int BlockBronzeKey();
    static void SetBlockBronzeKey(int value);

    static inline std::deque<BlockType> itemLists;

private:
    static inline std::shared_ptr<MinerUser> data;
};

}  // namespace Orvane::Game::Lumbrell::Miner
