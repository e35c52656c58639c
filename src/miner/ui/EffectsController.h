// The crystals that break a whole neighbourhood, and their light.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class EffectsController : public Component {
public:
    // The scene's, or one made at first need.
    static Ref<EffectsController> Instance();
    void Created() override { instance = this; }

    // Around the miner, and down the miner's column.
    static void PlayShockCrystal();
    static void PlayLight();

    // Only the light, at a place of the world.
    void playShockCrystal(float x, float y);
    void playLightTrace(float x, float y);

    // One serves every shock; of the flashes it is the last.
    Ref<Object> particleShockCrystal, particleLightCrystal;

private:
    static inline Ref<EffectsController> instance;
};

// Plays an effect when it is told to.
class Particles : public Component {
public:
    void Play();

    Ref<::Particles> particle;

    FIELDS(particle)
    METHODS(Play)
};

// An orb of light with its trail.
class ParticlesLight : public Component {
public:
    void FirstFrame() override { play(); }
    void play();
    void stop();

    Ref<Object> particleArcaneOrb, particleArcaneTrail;

    FIELDS(particleArcaneOrb, particleArcaneTrail)
    METHODS(play, stop)
};

}  // namespace Orvane::Game::Lumbrell::Miner
