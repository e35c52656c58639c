// The ladder carrier, and the ladders that he leaves on the tiles in his way.
#pragma once

#include "defence/units/BaseEnemy.h"

namespace Orvane::Game::Lumbrell::Defence {

// He keeps to the battle's first road, whatever has been built across it since.
class BlockLadder : public BaseEnemy {
protected:
    void TakeRoad(const std::vector<Path> &paths) override;
    bool MeetsTile(const Path &step, const Ref<BaseBlock> &tile) override;
};

// It keeps a tile's cell open until it is destroyed. It is a target once the rest of its wave is gone.
class BlockLadderItem : public BaseEnemy {
public:
    // Stands there without joining the list of enemies.
    void FirstFrame() override { Appear(); }

    // The tile that it covers.
    Ref<BaseBlock> character;

protected:
    // Puts the tile back.
    void Die() override;
};

}  // namespace Orvane::Game::Lumbrell::Defence
