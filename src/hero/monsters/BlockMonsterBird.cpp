/*
 * Tries the recoil from a hit first, then the one from a touch, and walks only when neither
 * applies. A bird that survives a hit is knocked back; one that does not dies in the same call,
 * without a slide.
 */
#include "hero/monsters/BlockMonsterBird.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockMonsterBird, "Hero.BlockMonsterBird");

void BlockMonsterBird::PhysicsStep() {
    if (!IsFreeToWalk()) return;
    if (!RecoilFromHit() && !RecoilFromTouch()) Walk(Speed());
    FaceHero();
    ResetPosition(StrayDistance);
}

void BlockMonsterBird::Display(const FormationMonster &formation) {
    formation.Strengthen(*this);
    expRate = formation.monster_er;
    speed = formation.formation_spd;
    Display();
}

bool BlockMonsterBird::GetHurt(float value, float hitTime, HurtType hurtType) {
    if (IsGone() || IsRemovedBy(hurtType)) return true;
    if (!Survives(value, hurtType)) return Die();
    KnockBack(hitTime);
    return false;
}

}  // namespace Orvane::Game::Lumbrell::Hero
