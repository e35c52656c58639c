// The crystals that break a whole neighbourhood, and their light.
#pragma once

#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class EffectsController : public LazySingleton<EffectsController> {
public:
    static constexpr std::string_view ObjectName = "EffectsController";

    // Around the miner, and down the miner's column.
    static void PlayShockCrystal();
    static void PlayLight();

    // Only the light, at a place of the world.
    void playShockCrystal(float x, float y);
    void playLightTrace(float x, float y);

    // One serves every shock; of the flashes it is the last.
    Ref<Object> particleShockCrystal, particleLightCrystal;
};

}  // namespace Orvane::Game::Lumbrell::Miner
