// The tile in the ground on which a level's coins lie.
#pragma once

#include <string>
#include <vector>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class BlockGoldCoin : public Component {
public:
    std::vector<std::string> goldCoins{"item_coin1", "item_coin3"};

    // Scatters so many coins on the tile, ten at most.
    void setGoldCoin(int number);
    // The coins fly to the screen's edge, and the tile goes.
    void GatherGoldCoin();

    FIELDS(goldCoins)

private:
    std::vector<Ref<Object>> coins;
};

}  // namespace Orvane::Game::Lumbrell::Miner
