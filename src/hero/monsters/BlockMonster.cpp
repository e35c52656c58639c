#include "hero/monsters/BlockMonster.h"

#include "foundation/assets/DeathEffectController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockMonster, "Hero.BlockMonster");

namespace {

// The speed up to which its clip plays at the plain pace.
constexpr float PlainSpeed = 2;
// How many times the recoil's time a killed one slides.
constexpr float DeathSlideFactor = 2;

}  // namespace

void BlockMonster::PhysicsStep() {
    if (!IsFreeToWalk()) return;
    if (!RecoilFromTouch() && !RecoilFromHit()) Walk(Speed());
    FaceHero();
    ResetPosition(StrayDistance);
}

void BlockMonster::Display() {
    animSpeed = std::max(speed / PlainSpeed, 1.f);
    BaseMonster::Display();
}

bool BlockMonster::GetHurt(float value, float hitTime, HurtType hurtType) {
    ++beAttackNum;
    if (IsGone() || IsRemovedBy(hurtType)) return true;
    if (Survives(value, hurtType)) {
        KnockBack(hitTime);
        DeathEffectController::DisplayMonsterBeAttack(object);
        return false;
    }
    if (isFrozen) return Die();
    isDeath = true;
    beAttackTime = DeathSlideFactor * hitTime;
    return true;
}

}  // namespace Orvane::Game::Lumbrell::Hero
