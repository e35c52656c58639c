/*
 * Places coloured bursts, light traces and a few single effects in the scene. Each colour has its
 * own ring, which first fills up with new copies and then uses the old ones again in turn.
 * GetEffect ends in the same LoadEffect, at once or after a delay. Light traces have a ring of
 * their own, whereas souls, waves and glows are made anew at each call.
 */
#include "foundation/assets/EffectsController.h"

#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(EffectsController);
COMPONENT(ParticleLightCrystal);
COMPONENT(ParticleScale);

namespace {

constexpr int PurpleCount = 20, LightTraceCount = 20;
// Nearer than what the camera looks at.
constexpr Vec3 BeforeCamera{0, 0, 5};

}  // namespace

void EffectsController::GetEffect(EffectType effectType, const Ref<Component> &block,
                                  std::function<void(bool)> callback, float delay) {
    const auto play = [effectType, block, callback = std::move(callback)] {
        if (block) LoadEffect(effectType, block->Position());
        // The callback hears true even if the block is gone by then and no burst was shown.
        if (callback) callback(true);
    };
    if (delay > 0) Timer::Schedule(delay, play);
    else play();
}

void EffectsController::LoadEffect(EffectType effectType, Vec3 position) {
    const Ref<EffectsController> registry = Get();
    const std::string *path = nullptr;
    switch (effectType) {
    case EffectType::Red: path = &registry->objRedPrefab; break;
    case EffectType::Blue: path = &registry->objBluePrefab; break;
    case EffectType::Green: path = &registry->objGreenPrefab; break;
    case EffectType::Purple: path = &registry->objPurplePrefab; break;
    case EffectType::Yellow: path = &registry->objYellowPrefab; break;
    default: return;
    }
    // The number of the colour is its place in `rings`, so a colour with a higher number needs a
    // larger array.
    Ring &ring = registry->rings[int(effectType)];
    if (int(ring.list.size()) < (effectType == EffectType::Purple ? PurpleCount : registry->particCount)) {
        const Ref<Object> effect = Instantiate(*path);
        if (!effect) return;
        effect->SetPosition(position);
        ring.list.push_back(effect);
        return;
    }
    // With 10 copies the eleventh burst takes number 0 again and the twelfth number 1, even if the
    // old burst still plays.
    Ref<Object> &effect = ring.list[size_t(ring.index)];
    ring.index = (ring.index + 1) % int(ring.list.size());
    // `effect` refers to the slot in the list, so a copy that was destroyed meanwhile is replaced
    // in its own place.
    if (!effect) effect = Instantiate(*path);
    if (!effect) return;
    effect->SetPosition(position);
    if (const Ref<Particles> particles = effect->GetBelow<Particles>()) particles->Play();
}

Ref<Object> EffectsController::getSoul() {
    const Ref<Object> soul = Instantiate("Prefab/_PLAYER/Soul");
    Destroy(soul, 10);
    return soul;
}

Ref<Object> EffectsController::loadWaveEffect(EffectType) {
    const Ref<Camera> camera = Camera::Main();
    // As a child of the camera the wave keeps its place in the view while the camera moves.
    const Ref<Object> wave =
        Instantiate("Prefab/_PLAYER/WaveBlue", camera ? Ref<Object>(camera->object) : Ref<Object>());
    if (wave) wave->SetLocalPosition(BeforeCamera);
    return wave;
}

Ref<Object> EffectsController::GetEnchant(bool immediately) {
    const Ref<Object> enchant = Instantiate(immediately ? "Prefab/_PLAYER/EnchantRed" : "Prefab/_PLAYER/EnchantBlue");
    if (enchant) enchant->SetLocalPosition(BeforeCamera);
    return enchant;
}

Ref<Object> EffectsController::GetLightTrace() {
    Ring &ring = Get()->lightTraces;
    if (int(ring.list.size()) < LightTraceCount) {
        const Ref<Object> trace = Instantiate("Prefab/lightTrace1");
        // A copy that could not be made is not kept, so it doesn't count towards the 20.
        if (trace) ring.list.push_back(trace);
        return trace;
    }
    // The last one is never handed out again.
    ring.index = ring.index + 1 < int(ring.list.size()) - 1 ? ring.index + 1 : 0;
    return ring.list[size_t(ring.index)];
}

void ParticlePair::play() {
    if (particle1) particle1->Play();
    if (particle2) particle2->Play();
}

}  // namespace Orvane::Game::Lumbrell
