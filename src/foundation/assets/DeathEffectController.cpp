/*
 * Plays short particle effects at the place of an object. Deaths and hits on ordinary monsters
 * take their effect from a queue through Pooled, and a timer puts it back, while knockouts and
 * boss hits get a fresh copy from Once that is destroyed after its time. The static methods do
 * nothing without a controller or an object, and ordinary sparks also draw on one ration that all
 * such hits share.
 */
#include "foundation/assets/DeathEffectController.h"

#include "foundation/assets/Ration.h"
#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(DeathEffectController);

namespace {

// The hits that get their spark. More would hide the field, and cost more time than the battle.
Ration sparks{60, 150};

}  // namespace

void DeathEffectController::Display(const Ref<Object> &transform) {
    const Ref<DeathEffectController> controller = Get();
    if (!controller || !transform) return;
    const Ref<Particles> puff = controller->Pooled(controller->queDeathEffects, controller->peopleDeathObj, 1);
    if (!puff) return;
    puff->SetPosition(transform->Position() + Vec3{0, 0.5f});
    puff->Play();
}

void DeathEffectController::DisplayKO(const Ref<Object> &transform) {
    const Ref<DeathEffectController> controller = Get();
    if (controller && transform) controller->Once(controller->koDeathObj, transform->Position() + Vec3{0, 0.5f}, 2);
}

void DeathEffectController::DisplayMonsterBeAttack(const Ref<Object> &transform, float scale) {
    const Ref<DeathEffectController> controller = Get();
    // Take comes last, so a hit without a controller or an object uses up nothing of the ration.
    if (!controller || !transform || !sparks.Take()) return;
    const Ref<Particles> spark = controller->Pooled(controller->queBeAttack, controller->monsterBeAttackObj, 2);
    if (!spark) return;
    spark->SetPosition(transform->Position());
    // A reused spark still has the scale of its last hit, so it is set each time.
    spark->object->SetLocalScale({scale, scale, 0});
    spark->Play();
}

void DeathEffectController::DisplayMonsterBossBeAttack(const Ref<Object> &transform, float scale) {
    const Ref<DeathEffectController> controller = Get();
    if (!controller || !transform) return;
    if (const Ref<Object> spark = controller->Once(controller->monsterBeAttackObj, transform->Position(), 5))
        spark->SetLocalScale({scale, scale, 0});
}

Ref<Particles> DeathEffectController::Pooled(Parked<Object> &parked, const std::string &path, float seconds) {
    Ref<Object> effect = parked.Take();
    if (effect) effect->SetActive(true);
    else effect = Instantiate(path, object);
    if (!effect) return {};
    // The queue is captured by reference, so it must be a member of this controller. The effect is
    // switched off when the time is over, so `seconds` must cover its whole length.
    Timer::Schedule(this, seconds, [&parked, effect] {
        parked.Put(effect);
        if (effect) effect->SetActive(false);
    });
    return effect->GetBelow<Particles>();
}

Ref<Object> DeathEffectController::Once(const std::string &path, Vec3 place, float seconds) {
    const Ref<Object> effect = Instantiate(path, object);
    if (!effect) return {};
    effect->SetPosition(place);
    if (const Ref<Particles> particles = effect->GetBelow<Particles>()) particles->Play();
    Destroy(effect, seconds);
    return effect;
}

}  // namespace Orvane::Game::Lumbrell
