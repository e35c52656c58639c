// Shows how many blows a stone has taken.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class Cracks : public Component {
public:
    Ref<Sprite> crack;
    // Chooses the crack by the stone's health.
    void Show();
    // Stones come back from their pool as new ones.
    void Enabled() override { Show(); }

    FIELDS(crack)
    METHODS(Show)
};

}  // namespace Orvane::Game::Lumbrell::Miner
