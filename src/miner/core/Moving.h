// Lets blocks tremble, fall and land; four of a colour that come to rest together break.
#pragma once

#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "miner/core/Block.h"

namespace Orvane::Game::Lumbrell::Miner {

class Moving : public SceneSingleton<Moving> {
public:
    // Moves all that fall, and settles those that have arrived.
    void Frame() override;

    // Starts a fall to a row, or gives a falling block a new one.
    void push(const Ref<Block> &block, int y);
    // Forgets a block that has left the grid.
    static void Clean(const Ref<Block> &block);

private:
    // Four or more of a colour break when the last of them has come to rest.
    void Moveing(const Ref<Block> &block);

    // In the order in which they began to fall.
    std::vector<Ref<Block>> dicMovingObject;
};

}  // namespace Orvane::Game::Lumbrell::Miner
