// A level that was passed, and what it has paid so far.
#pragma once

#include <optional>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Miner {

class MinerLevel {
public:
    int id = 0, miner_level_id = 0;
    int diamond_num = 0, energy_num = 0, item_num = 0;
    float gold = 0, gold_grow = 0;
    int play_at = 0, play_d = 0;
    int lv = 0, status = 0;

    FIELDS(id, miner_level_id, diamond_num, energy_num, item_num, gold, gold_grow, play_at, play_d, lv, status)
    KEY(miner_level_id)

    // The row of a level; nothing when it was never passed.
    static std::optional<MinerLevel> GetLevel(int level);
    // Whether the level was ever passed.
    static bool PassLevelStatus(int level);
    // Adds the coins of the last reward row to what the level has paid. A level of the mine also answers the challenge
    // that the court has accepted.
    static void PassLevel(int level);
};

}  // namespace Orvane::Game::Lumbrell::Miner
