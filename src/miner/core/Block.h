// What stands in a cell: every block, ground tile, diamond, crystal and item carries one.
#pragma once

#include "engine/animator.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class Block : public Component {
public:
    // The blows that a bronze block takes.
    static constexpr int BronzeHealth = 5;

    BlockType blockType = BlockType::block_Blue;
    // The cell that holds it.
    int X = 0, Y = 0;
    // The height of that cell while it still falls towards it, and the frames since it began to.
    float MovingPosition = 0;
    int updateCount = 0;
    // Blows that it takes.
    float Health = 1;
    Ref<Animator> ani;
    // The hard shell of a bronze block, gone after the first blow.
    Ref<Object> bronze;

    // A new block is whole.
    void Created() override { init(); }
    // As new; also for blocks that come back from a pool.
    void init();
    // Takes one blow.
    void hit();
    // Takes the block to another row of its column. The grid changes at once, the picture follows; what stood there is
    // crushed.
    void resetPos(int y, bool resetCount);
    // Puts it exactly into its cell, off the trembling layer.
    void adjustPosition();
    // Still so far above its cell that one can walk under it.
    bool isThrough() const;

    FIELDS(blockType, Health, ani, bronze)
    METHODS(init, hit)
};

}  // namespace Orvane::Game::Lumbrell::Miner
