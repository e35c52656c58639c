/*
 * Drops ten fireballs from one point in the sky around a place, then adds the flames and hurts the
 * enemies. Show runs Rain on the shared instance; Rain takes each fireball from the pool or builds
 * it, and FireBomb flies it and hands it back when its path ends. The damage comes from Rain and
 * not from the landings.
 */
#include "defence/battle/EffectFireController.h"

#include "defence/battle/KingController.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(FireBomb, "Defence.FireBomb");
COMPONENT_NAMED(EffectFireController, "Defence.EffectFireController");

namespace {
constexpr int Fireballs = 10;
constexpr Vec3 Sky{-5, 5};
constexpr float Spread = 2, SecondsPerUnit = 0.125f;
}  // namespace

// The position must be set before the call, as the flight starts from it. From (-5, 5) to (3, 5)
// with bend 2 the middle moves from (-1, 5) to (1, 7), and 8 units take 8 * 0.125 = 1 second.
void FireBomb::MoveToTarget(float bend, Vec3 target) {
    const Vec2 start = Position().xy();
    const Vec3 middle((start + target.xy()) / 2 + Vec2{bend, bend});
    Tweens::Path(object, {middle, target}, Distance(start, target) * SecondsPerUnit).Done([this] {
        EffectFireController::RecycleBomb(object);
    });
}

Ref<EffectFireController> EffectFireController::Get() {
    _instance = dynamic_cast<EffectFireController *>(InitBase(_instance, "EffectFireController").Live());
    return _instance;
}

void EffectFireController::Show() { Show(Defence::KingController::Pos(), 0.2f); }

void EffectFireController::Show(Vec3 position, float delay) { Get()->Run(Get()->Rain(position, delay)); }

void EffectFireController::RecycleBomb(const Ref<Object> &fireball) {
    constexpr Vec3 OutOfSight{1000, 0};
    // Rain sets the position anew before a flight, so this shift does not add up over several
    // rains.
    fireball->Translate(OutOfSight);
    Get()->_bombObjs.Put(fireball);
}

Routine EffectFireController::Rain(Vec3 position, float delay) {
    co_await delay;
    if (const Ref<AudioController> audio = AudioController::Get()) audio->Play("battle_fire");
    for (int i = 0; i < Fireballs; ++i) {
        const Ref<Object> fireball = GetBombObj();
        fireball->SetPosition(Sky);
        const Vec2 aside{Random::Range(-Spread, Spread), Random::Range(-Spread, Spread)};
        const float bend = Random::Range(0.5f, 3.f);
        // Fireballs 0 to 4 bow down and to the left, 5 to 9 up and to the right.
        fireball->Get<FireBomb>()->MoveToTarget(i < Fireballs / 2 ? -bend : bend, position.xy() + aside);
        co_await 0.01f;
    }
    co_await 1;
    Instantiate(fireObj, object);
    co_await HurtAllEnemies();
}

Ref<Object> EffectFireController::GetBombObj() {
    const Ref<Object> waiting = _bombObjs.Take();
    return waiting ? waiting : Instantiate(fireMissile);
}

}  // namespace Orvane::Game::Lumbrell
