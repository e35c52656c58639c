// Lets blocks tremble, fall and land; four of a colour that come to rest together break.
#pragma once

#include <vector>

#include "miner/core/Block.h"

namespace Orvane::Game::Lumbrell::Miner {

class Moving : public Component {
public:
    static Ref<Moving> Instance() { return instance; }
    void Created() override { instance = this; }
    void Frame() override;

    // Starts a fall to a row, or gives a falling block a new one.
    void push(const Ref<Block> &block, int y);
    // Forgets a block that has left the grid.
    static void Clean(const Ref<Block> &block);

private:
    void Moveing(const Ref<Block> &block);

    static inline Ref<Moving> instance;
    // In the order in which they began to fall.
    std::vector<Ref<Block>> dicMovingObject;
};

}  // namespace Orvane::Game::Lumbrell::Miner
