/*
 * Moves and arms one soldier of a ring. `Display` stores his two points and settles from the
 * formation type whether he breathes and whether he throws. `FirstFrame` takes the parent object
 * as the ring, so he must hang under it by then. A physics step then either breathes or creeps,
 * and starts a throwing clip when one is due. The spear itself leaves in `OnShooting`.
 */
#include "hero/monsters/BlockMonsterObstacle.h"

#include "engine/time.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/monsters/BlockFlyWeapon.h"
#include "hero/monsters/MonsterWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockMonsterObstacle, "Hero.BlockMonsterObstacle");

namespace {

using enum BlockFormationType;

constexpr float CreepSpeed = 0.01f;
constexpr float SteadyInterval = 10, ShortestInterval = 5, LongestInterval = 30, Never = 1e10f;
constexpr Vec3 Hand{0.5f, 0};

// Whether the soldiers of a ring throw each in his own time.
bool ThrowsAtRandom(BlockFormationType type) {
    return type == CircularFixedRrandomThrower || type == CircularCirclingMoveingRrandomThrower;
}

}  // namespace

void BlockMonsterObstacle::FirstFrame() {
    BaseMonster::FirstFrame();
    tf_target = object->Parent();
}

void BlockMonsterObstacle::Display(const FormationMonster &formation, Vec2 inner, Vec2 outer) {
    v3posIn = inner;
    v3posOut = outer;
    formation_type = formation.formation_type;
    isScale = formation_type == CircularScaleMoveing || formation_type == CircularScaleMoveingdThrower;
    isShooting = formation_type == CircularFixedThrower || formation_type == CircularScaleMoveingdThrower ||
                 ThrowsAtRandom(formation_type);
    // A breathing soldier throws from `Breathe` instead, so his countdown is set too high ever to
    // run out and cause a second throw.
    shootingTime = isScale ? Never : ShootingInterval();
    Display();
}

float BlockMonsterObstacle::ShootingInterval() const {
    return ThrowsAtRandom(formation_type) ? Random::Range(ShortestInterval, LongestInterval) : SteadyInterval;
}

void BlockMonsterObstacle::PhysicsStep() {
    FadeFlash();
    object->SetAngle(0);
    // No mass is enough: a pushed body yields a little in every step, and would hold its new place.
    if (!isFrozen) rb2d->kind = tf_target ? Body::Kind::Kinematic : Body::Kind::Dynamic;
    HoldStill();
    if (isDeath || !BattleStatus::IsRunning()) return;
    // This runs down while the ring still stands and while he is frozen, too: a soldier whose ring
    // breaks up after the 60 seconds are over goes in the next running step.
    diedTime -= Time::Delta();
    // Without their ring sixty of them would stand for ever, and keep the waves under their cap.
    if (!tf_target && diedTime <= 0) Clean(false, HurtType::Empty);
    // `Clean` just above may have destroyed him, and then nothing below may run.
    if (isFrozen || IsDestroyed()) return;
    CountSpeedDown();
    if (!tf_target) return ResetPosition(StrayDistance);

    shootingTime -= Time::Delta();
    if (isShooting && shootingTime <= 0) {
        shootingTime = ShootingInterval();
        PlayAnimator(PeopleStatus::Shoot, 1);
    }
    if (isScale) Breathe();
    else Advance(CreepSpeed);
    FaceHero();
}

void BlockMonsterObstacle::Breathe() {
    scaleTime += Time::Delta();
    if (scaleTime >= 2 * time) {
        scaleTime = 0;
        if (isShooting) PlayAnimator(PeopleStatus::Shoot, 1);
    }
    // Rises from 0 to 1 and falls back: with `time` at 10 it is 0 at 0 seconds, 0.5 at 5, 1 at 10
    // and 0.5 again at 15.
    const float outwards = 1 - std::abs(scaleTime / time - 1);
    rb2d->MoveTo(tf_target->ToWorld(Lerp(v3posIn, v3posOut, outwards)));
}

bool BlockMonsterObstacle::GetHurt(float value, float hitTime, HurtType hurtType) {
    if (IsGone() || IsRemovedBy(hurtType)) return true;
    if (Survives(value, hurtType)) {
        beAttackTime = hitTime;
        return false;
    }
    Clean(false, HurtType::Empty);
    return true;
}

void BlockMonsterObstacle::OnShooting() {
    const Ref<BlockFlyWeapon> spear = MonsterWeaponResController::GetFlySpear();
    spear->Launch(Position() + Hand, BlockFlyWeapon::AngleToHero(Position()));
    spear->atk = atk;
    MonstersHelper::SetIgnoreParent(spear->object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
