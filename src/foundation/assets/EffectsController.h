// Coloured bursts and other effects of the world.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

ENUM(EffectType, Red = 0, Blue = 1, Green = 2, Purple = 3, Gray = 4, Yellow = 5)

// A scene brings it along. Of each colour there are only so many: then the oldest is played again elsewhere.
class EffectsController : public SceneSingleton<EffectsController> {
public:
    // Where the block is when the delay is over.
    static void GetEffect(EffectType effectType, const Ref<Component> &block, std::function<void(bool)> callback = {},
                          float delay = 0);
    // Plays the burst of a colour at a place; grey has none.
    static void LoadEffect(EffectType effectType, Vec3 position);

    // A copy of a template.
    static Ref<Object> getPrefab(std::string_view path) { return Instantiate(path); }
    // Gone after 10 seconds.
    static Ref<Object> getSoul();
    // Before the camera, the same for every colour.
    static Ref<Object> loadWaveEffect(EffectType effectType);
    // A red or a blue glow.
    static Ref<Object> GetEnchant(bool immediately);
    // The caller places and plays it.
    static Ref<Object> GetLightTrace();

    // Template paths.
    std::string objRedPrefab = "EffectRed", objBluePrefab = "EffectBlue", objGreenPrefab = "EffectGreen",
                objPurplePrefab = "EffectPurple", objYellowPrefab = "EffectYellow";
    int particCount = 10;

    FIELDS(objRedPrefab, objBluePrefab, objGreenPrefab, objPurplePrefab, objYellowPrefab, particCount)

private:
    struct Ring {
        std::vector<Ref<Object>> list;
        int index = 0;
    };
    Ring rings[6], lightTraces;
};

// Two particle effects that play together; either may be missing.
class ParticlePair : public Component {
public:
    // Plays both.
    void play();

    Ref<Particles> particle1, particle2;

    FIELDS(particle1, particle2)
    METHODS(play)
};
class ParticleLightCrystal : public ParticlePair {
public:
    // Alias of play.
    void playSuper() { play(); }
};
class ParticleScale : public ParticlePair {};

}  // namespace Orvane::Game::Lumbrell
