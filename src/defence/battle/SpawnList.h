// The enemies of a wave that are still to be released.
#pragma once

#include <string_view>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "empire/army/DefenseLevelData.h"

namespace Orvane::Game::Lumbrell::Defence {

struct SpawnList {
    // Lists all that a wave's row counts, but for its dogs.
    static SpawnList Of(const DefenseLevelData &wave);
    // Adds so many of a kind, at the end or at random places.
    void InitEnemyData(int num, BlockPropType type, bool isRandom);
    // Adds the siege engines of a text "level,count"; any other text adds nothing.
    void InitEnemyData(std::string_view data, BlockPropType type, bool isRandom);

    std::vector<BlockPropType> lists;
};

}  // namespace Orvane::Game::Lumbrell::Defence
