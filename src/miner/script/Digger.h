// A player made of rules: sees what a person sees, and acts through real taps and swipes. Play scripts and the tool
// that balances the levels let it dig.
//
//     dig until level 3      in a script: plays on, and takes each level's reward
//     dig until dead
#pragma once

#include "engine/routine.h"

namespace Orvane::Game::Lumbrell::Miner {

// A beginner (0) looks at what is next to the miner. A practised player (1) reads the rock as far as the screen shows
// it, and keeps crystals for hard places.
class Digger {
public:
    explicit Digger(float skill) : skill(skill) {}

    // Makes one decision and carries it out, which takes a few frames; the digger has to live that long.
    Routine Act() const;

private:
    float skill;
};

}  // namespace Orvane::Game::Lumbrell::Miner
