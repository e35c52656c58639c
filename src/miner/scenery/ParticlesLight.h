// An orb of light with its trail.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class ParticlesLight : public Component {
public:
    // It shines from the start.
    void FirstFrame() override { play(); }
    // Shows the trail and plays the orb.
    void play();
    // Hides both.
    void stop();

    Ref<Object> particleArcaneOrb, particleArcaneTrail;

    FIELDS(particleArcaneOrb, particleArcaneTrail)
    METHODS(play, stop)
};

}  // namespace Orvane::Game::Lumbrell::Miner
