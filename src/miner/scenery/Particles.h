// Plays an effect when it is told to.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class Particles : public Component {
public:
    // Plays the effect, if it has one.
    void Play();

    Ref<::Particles> particle;

    FIELDS(particle)
    METHODS(Play)
};

}  // namespace Orvane::Game::Lumbrell::Miner
