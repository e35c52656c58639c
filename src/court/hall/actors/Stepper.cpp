/*
 * Turns poses into animator triggers and lists of legs into tweened walks. A pose is looked up in
 * Facing or in the table below, which yields a trigger and says whether the root is mirrored. Walk
 * plays the pose of a leg, moves the object and goes on to the next leg when the tween is done.
 * The leg builders derive the time from the length, so that the pace stays the same.
 */
#include "court/hall/actors/Stepper.h"

#include <algorithm>

#include "defence/board/Facing.h"
#include "engine/time.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using enum PeopleStatus;
using Facing::Action;

// Keep leaves the root as the last turn set it.
enum class Mirror { Keep, No, Yes };

struct Clip {
    PeopleStatus pose;
    std::string_view trigger;
    Mirror mirror = Mirror::Keep;
};

// The poses that only the hall has; those of the four directions are in `Facing`.
constexpr Clip clips[] = {
    {Cheer, "cheer"},
    {IdleDownReport, "idle_down_report"},
    {RobUp, "rob_up"},
    {RobDown, "rob_down"},
    {RobLeft, "rob_side", Mirror::Yes},
    {RobRight, "rob_side", Mirror::No},
    {CatchUp, "catch_up"},
    {CatchSide, "catch_side"},
    {DragUp, "drag_up"},
    {DragSide, "drag_side", Mirror::No},
    {Faint, "faint"},
    {Drink, "drink"},
};

// The clip that shows a pose.
Clip ClipOf(PeopleStatus pose) {
    // Facing is asked first, so the table is searched only for poses that it doesn't know.
    if (const Facing::Pose *facing = Facing::PoseOf(pose)) {
        if (facing->direction == DirectionType::Left) return {pose, facing->trigger, Mirror::Yes};
        return {pose, facing->trigger, facing->direction == DirectionType::Right ? Mirror::No : Mirror::Keep};
    }
    const auto found = std::ranges::find(clips, pose, &Clip::pose);
    // A pose found in neither place shows idle_down, yet keeps its own value.
    return found == std::end(clips) ? Clip{pose, "idle_down"} : *found;
}

// One unit in a direction.
Vec2 UnitOf(DirectionType heading) {
    if (heading == DirectionType::Top) return {0, 1};
    if (heading == DirectionType::Bottom) return {0, -1};
    // Whatever isn't top, bottom or left counts as right.
    return {heading == DirectionType::Left ? -1.f : 1.f, 0};
}

}  // namespace

void Stepper::SetMovementStatus(PeopleStatus pose) {
    actionStatus = pose;
    const Facing::Pose *facing = Facing::PoseOf(pose);
    // A pose that Facing doesn't know looks down.
    direction = facing ? facing->direction : DirectionType::Bottom;
}

void Stepper::PlayAnimator(PeopleStatus pose, float speed) {
    if (pose == Empty) return PlayIdle();
    SetMovementStatus(pose);
    const Clip clip = ClipOf(pose);
    if (clip.mirror != Mirror::Keep) ScaleRoot(clip.mirror == Mirror::Yes);
    PlayAnimatorTrigger(clip.trigger, speed);
}

void Stepper::PlayIdle(PeopleStatus pose, float speed) {
    if (pose != Empty) actionStatus = pose;
    const Facing::Pose *facing = Facing::PoseOf(actionStatus);
    // After a walk to the left it idles to the left, but after a bow, or a pose without a
    // direction, it faces down.
    const bool keepsFacing = facing && facing->action != Action::Bow;
    const Clip clip = ClipOf(keepsFacing ? Facing::StatusOf(Action::Idle, facing->direction) : IdleDown);
    if (clip.mirror != Mirror::Keep) ScaleRoot(clip.mirror == Mirror::Yes);
    PlayAnimatorTrigger(clip.trigger, speed);
}

void Stepper::PlayAnimatorTrigger(std::string_view trigger, float speed) {
    if (!animator) return;
    animator->speed = speed;
    animator->Fire(trigger);
}

DirectionType Stepper::HeadingTo(Vec2 goal) const {
    return Facing::DirectionOf(Utils::GetAngle(Position().xy(), goal));
}

void Stepper::Walk(const std::vector<Leg> &legs, Arrival arrived) {
    Halt();
    // There must be at least one leg, since front() isn't checked.
    const Leg &leg = legs.front();
    PlayAnimator(leg.pose, leg.clipSpeed);
    // The rest is copied, as the caller's list may be gone when this leg ends. With legs A and B,
    // the end of A walks B alone, and only the end of B calls the given arrival.
    if (legs.size() > 1)
        arrived = [this, rest = std::vector(legs.begin() + 1, legs.end()), arrived] { Walk(rest, arrived); };
    walk = Tweens::Move(object, leg.to, leg.seconds).Ease(leg.ease).Done(std::move(arrived));
}

Stepper::Leg Stepper::Stroll(PeopleStatus pose, Vec2 from, Vec3 to, Ease ease) {
    // `from` serves only for the time: 3 units take 1.5 seconds.
    return {pose, to, Distance(from, to) * WalkingPace, ease};
}

Stepper::Leg Stepper::Step(DirectionType heading, float length, float depth) const {
    // The end is fixed when the leg is made, not when it is walked.
    const Vec2 end = Position().xy() + UnitOf(heading) * length;
    return {Facing::StatusOf(Action::Walk, heading), {end, depth}, length * WalkingPace};
}

Stepper::Leg Stepper::StepTowards(Vec2 goal, float nearShare, float depth) const {
    return Step(HeadingTo(goal), StepLength(goal, nearShare), depth);
}

float Stepper::StepLength(Vec2 goal, float nearShare) const {
    const float distance = DistanceTo(goal);
    // With a share of 0.5, a goal 3 away gives a step of 1, and one 0.8 away a step of 0.4.
    return distance > 1 ? 1 : distance * nearShare;
}

void Stepper::AimSword(Vec2 goal, float speed) {
    PlayAnimator(Facing::StatusOf(Action::Sword, HeadingTo(goal)), speed);
}

void Stepper::AimWeapon(Vec2 goal, float swordReach) {
    PlayAnimator(Facing::StatusOf(DistanceTo(goal) <= swordReach ? Action::Sword : Action::Bow, HeadingTo(goal)));
}

void Stepper::Jostle(float spread) { object->Translate({Random::Range(-spread, spread), 0}); }

void Stepper::ScaleRoot(bool mirrored) {
    if (root) root->SetLocalScale({mirrored ? -scale : scale, scale, scale});
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
