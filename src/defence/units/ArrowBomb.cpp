/*
 * Sends a pooled arrow to a point fixed at the moment of the shot, so it does not follow a target
 * that moves on. On arrival a shot with isShooter set is handed to KungfuPerform, and other shots
 * end in MoveCompleted. Without a target the arrow goes straight back to the pool.
 */
#include "defence/units/ArrowBomb.h"

#include "defence/battle/KungfuController.h"
#include "defence/units/WeaponsController.h"
#include "engine/time.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(ArrowBomb, "Defence.ArrowBomb");

namespace {
constexpr float ShortestArc = 3, ArcSeconds = 3, Speed = 4, BarrageSpeed = 8;
}

void ArrowBomb::Shooting(const Ref<BaseBlock> &target, const Ref<BaseBlock> &fromer, bool isShooter,
                         bool isShieldShooter, float atk) {
    if (!target) return WeaponsController::RecycleShooterArrow(object);
    AudioController::PlayShootting(Random::Range(0.2f, 0.6f));
    shootingObj = target;
    fromerObj = fromer;
    const Vec3 end = shootingObj->Position() + (isShooter && KungfuController::IsKungfu() ? Deflection : Scatter());
    const Arrival arrived = [this, end, isShooter, isShieldShooter, atk] {
        if (isShooter) KungfuController::KungfuPerform(this, shootingObj, isShieldShooter);
        else MoveCompleted(shootingObj, end, atk);
    };
    const float distance = Distance(Position(), end);
    // At a distance of 2 the arrow flies straight for 0.5 seconds; from 3 on it takes the arc,
    // which lasts 3 seconds however far it goes.
    if (distance < ShortestArc) FlyStraight(end, distance / Speed, arrived);
    else FlyCurved(end, {0, Random::Range(1.f, 2.f)}, ArcSeconds, arrived);
}

void ArrowBomb::Shooting(const Ref<BaseBlock> &target, float atk) {
    if (!target) return WeaponsController::RecycleShooterArrow(object);
    shootingObj = target;
    const Vec3 end = target->Position();
    FlyStraight(end, Distance(Position(), end) / BarrageSpeed, [this, end, atk] {
        // A target lost on the way brings no burst here, unlike in the other overload.
        if (shootingObj) MoveCompleted(shootingObj, end, atk);
        else WeaponsController::RecycleShooterArrow(object);
    });
}

void ArrowBomb::MoveCompleted(const Ref<BaseBlock> &target, Vec3 end, float atk) {
    WeaponsController::RecycleShooterArrow(object);
    // The place was passed in, so the burst does not depend on the arrow just given back.
    Burst(end);
    if (target) target->GetHurt(atk, BlockPropType::WeaponArrow);
}

Vec3 ArrowBomb::Scatter() { return {Random::Range(-0.5f, 0.1f), Random::Range(-0.5f, 0.5f)}; }

void ArrowBomb::Burst(Vec3 place) {
    AudioController::PlayExplosions();
    WeaponsController::GetBombEffect(0, place);
}

}  // namespace Orvane::Game::Lumbrell::Defence
