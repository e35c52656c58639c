// The effects of the two crystals that break what is around the miner.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class EffectsController : public Component {
public:
    static Ref<EffectsController> Instance();

    static void PlayShockCrystal();
    static void PlayLight();
    void playShockCrystal(float x, float y);
    void playLightTrace(float x, float y);
};

}  // namespace Orvane::Game::Lumbrell::Miner
