// What the robber and the soldiers have in common: they walk, strike and die alike.
#pragma once

#include "minigames/catcher/BaseBlock.h"

namespace Orvane::Game::Lumbrell::Catcher {

// Where a walk goes.
struct Path {
    Path(int x, int y, DirectionType direction) : x(x), y(y), direction(direction) {}

    int x, y;
    DirectionType direction;
    int num = 0;
    Path *parent = nullptr;
};

class BlockPerson : public BaseBlock {
public:
    void FirstFrame() override;
    // True when the hit has killed it, or it was gone already.
    bool GetHurt(float value, BlockPropType subType) override;
    // Walks to a place in a second, a little beside the straight line.
    void PlayMoving(const Path &path);
    // The sword's clip calls this at every stroke.
    void OnSword();

    METHODS(OnSword)
};

// Stands guard, looking to the right.
class BlockSoldier : public BlockPerson {
public:
    void FirstFrame() override;
};

}  // namespace Orvane::Game::Lumbrell::Catcher
