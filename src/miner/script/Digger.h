// A player made of rules: sees what a person sees, and acts through the same gestures. Play scripts and the tool that
// balances the levels let it dig.
#pragma once

#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

// A beginner (0) looks at what is next to the miner. A practised player (1) reads the rock as far as the screen shows
// it, and keeps crystals for hard places.
class Digger {
public:
    explicit Digger(float skill) : skill(skill) {}

    // One decision.
    void Act() const;

private:
    float skill;
};

}  // namespace Orvane::Game::Lumbrell::Miner
