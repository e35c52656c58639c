/*
 * Plays explosions from a pool on the scene's instance: PlayBomb takes a waiting one or makes one,
 * and a timer hands it back through RecycleBomb.
 */
#include "foundation/assets/BombEffects.h"

#include "engine/format.h"
#include "foundation/assets/ReplayEffect.h"
#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(BombEffects);

namespace {
constexpr float SecondsUntilRecycled = 3;
}

Ref<Object> BombEffects::PlayBomb(Vec3 position) {
    if (!instance) return {};
    Ref<Object> effect = instance->queBombs.Take();
    if (!effect) effect = GetBombEffect(0);
    ReplayEffect(effect, position);
    Timer::Schedule(instance, SecondsUntilRecycled, [effect] { RecycleBomb(effect); });
    return effect;
}

Ref<Object> BombEffects::GetBombEffect(int number) {
    if (!instance) return {};
    // A number outside the list, negative ones included, makes at() throw.
    const std::string &path = instance->bombEffectsObj.at(size_t(number));
    const Ref<Object> effect = Instantiate(path, instance->object);
    // With index_bomb at 7, the small explosion is named "BombEffect0_7".
    if (effect) effect->name = Format("{0}_{1}", path, index_bomb);
    return effect;
}

Ref<Object> BombEffects::GetBombEffect(int number, Vec3 position) {
    const Ref<Object> effect = GetBombEffect(number);
    if (effect) effect->SetPosition(position);
    return effect;
}

void BombEffects::RecycleBomb(const Ref<Object> &effect) {
    if (!effect || !instance) return;
    effect->SetActive(false);
    // A caller and the timer of PlayBomb may both hand back the same explosion. Queued twice, it
    // could be given out for two places at once.
    if (!instance->queBombs.Has(effect)) instance->queBombs.Put(effect);
}

}  // namespace Orvane::Game::Lumbrell
