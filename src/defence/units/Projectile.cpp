/*
 * Moves shots by tweens and settles the hit when the tween ends. The volley classes store their
 * target first, then share one flight that picks a straight or a curved path, deals the damage and
 * hands the object back to its pool. Between frames only curved flights need their angle
 * corrected.
 */
#include "defence/units/Projectile.h"

#include "defence/units/WeaponsController.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(Projectile, "Defence.Projectile");
COMPONENT_NAMED(CrossBowArrowBomb, "Defence.CrossBowArrowBomb");
COMPONENT_NAMED(StoneBomb, "Defence.StoneBomb");

namespace {

// In units a second.
constexpr float BoltSpeed = 4, StoneSpeed = 6;

// How the middle of a volley's flight is moved: the first to one side, the last to the other.
Vec2 Swerve(int index, float angle) {
    // Index 0 gives -0.5 to -1, index 1 gives 0 and index 2 gives 0.5 to 1, so the middle shot's
    // curve is a straight line.
    const float aside = float(index - 1) * Random::Range(0.5f, 1.f);
    const bool isTargetBelow = angle > 215 && angle < 305;
    return isTargetBelow ? Vec2{aside, 0} : Vec2{0, aside};
}

}  // namespace

void Projectile::FlyStraight(Vec3 end, float seconds, Arrival arrived) {
    // The angle is set once for the whole flight, so Frame has nothing to do.
    isDead = true;
    if (turns) object->SetAngle(Utils::GetAngle(end.xy(), Position().xy()));
    Tweens::Move(object, end, seconds).Done(std::move(arrived));
}

void Projectile::FlyCurved(Vec3 end, Vec2 bend, float seconds, Arrival arrived) {
    isDead = !turns;
    _pre = Position().xy();
    const Vec3 middle((_pre + end.xy()) / 2 + bend);
    if (turns) object->SetAngle(Utils::GetAngle(middle.xy(), _pre));
    Tweens::Path(object, {middle, end}, seconds).Done([this, arrived = std::move(arrived)] {
        // Stops the turning before the callback, which may recycle the object.
        isDead = true;
        arrived();
    });
}

void Projectile::Frame() {
    if (isDead) return;
    const Vec2 here = Position().xy();
    // Without movement there is no direction, so the old angle stays.
    if (here != _pre) object->SetAngle(Utils::GetAngle(here, _pre));
    _pre = here;
}

void Projectile::FlyInVolley(int index, bool isDirectTo, float directSpeed, float attack, BlockPropType kind,
                             void (*recycle)(const Ref<Object> &)) {
    // A target that is already gone costs the shot its flight, but the object still goes back.
    if (!shootingObj) return recycle(object);
    AudioController::PlayShootting(Random::Range(0.2f, 0.6f));
    // The end is fixed at launch. A target that walks on is still hurt, since the hit goes to the
    // block and not to the place.
    const Vec3 end = shootingObj->Position();
    const float distance = Distance(Position(), end);
    const Arrival hit = [this, attack, kind, recycle] {
        // Checked again because the target can vanish during the flight. The reference is dropped
        // before recycling, so the next use starts without a target.
        if (shootingObj) shootingObj->GetHurt(attack, kind);
        shootingObj = {};
        recycle(object);
    };
    // Over 8 units a direct stone takes 8 / 6, about 1.3 seconds; any curved shot takes 8 / 4 = 2.
    if (isDirectTo) FlyStraight(end, distance / directSpeed, hit);
    else FlyCurved(end, Swerve(index, Utils::GetAngle(Position().xy(), end.xy())), distance / BoltSpeed, hit);
}

void CrossBowArrowBomb::Shooting(int index, Vec3 /*start*/, const Ref<BaseBlock> &target, float attack,
                                 bool isDirectTo) {
    shootingObj = target;
    FlyInVolley(index, isDirectTo, BoltSpeed, attack, BlockPropType::CrossbowNormal,
                WeaponsController::RecycleCrossbowList3);
}

void StoneBomb::Shooting(int index, const Ref<BaseBlock> &target, float attack, bool isDirectTo) {
    shootingObj = target;
    FlyInVolley(index, isDirectTo, StoneSpeed, attack, BlockPropType::StoneCannonRare, WeaponsController::RecycleStone);
}

}  // namespace Orvane::Game::Lumbrell::Defence
