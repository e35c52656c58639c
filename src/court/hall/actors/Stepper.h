// How everybody in the hall poses and walks. Whoever goes for a goal takes steps along the four directions.
#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "data/modes/BoardTypes.h"
#include "data/modes/PeopleStatus.h"
#include "engine/animator.h"
#include "engine/object.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class Stepper : public Component {
public:
    // Seconds for one unit at a walk, and the distance at which a goal is reached.
    static constexpr float WalkingPace = 0.5f, Reach = 0.5f;

    // Takes a pose, and the direction that it faces.
    void SetMovementStatus(PeopleStatus pose);
    // Takes a pose and plays its clip; `Empty` stands still.
    void PlayAnimator(PeopleStatus pose, float speed = 1);
    // Stands still, facing as in this pose, or with `Empty` as before.
    void PlayIdle(PeopleStatus pose = PeopleStatus::Empty, float speed = 1);
    // Fires a trigger of the animator, if there is one.
    void PlayAnimatorTrigger(std::string_view trigger, float speed);
    // Stops where it is.
    void Halt() { walk.Kill(); }
    // The nearest of the four directions to a point.
    DirectionType HeadingTo(Vec2 goal) const;
    // The distance to a point in the plane.
    float DistanceTo(Vec2 goal) const { return Distance(Position(), goal); }

    // Carries the body, and is mirrored to look left.
    Ref<Object> root;
    Ref<Animator> animator;
    PeopleStatus actionStatus{};
    DirectionType direction{};
    float scale = 1;

    FIELDS(root, animator)

protected:
    // It runs only while the walker exists.
    using Arrival = std::function<void()>;
    // A straight part of a walk.
    struct Leg {
        PeopleStatus pose;
        Vec3 to;
        float seconds;
        Ease ease = Ease::Linear;
        float clipSpeed = 1;
    };

    // Walks the legs in turn, in place of any walk under way.
    void Walk(
        const std::vector<Leg> &legs, Arrival arrived = [] {});
    // A leg between two points at walking pace.
    static Leg Stroll(PeopleStatus pose, Vec2 from, Vec3 to, Ease ease = Ease::Linear);
    // A step in a direction at walking pace, which ends at a depth.
    Leg Step(DirectionType heading, float length, float depth) const;
    // A step towards a goal: one unit, or within one unit this share of the distance.
    Leg StepTowards(Vec2 goal, float nearShare, float depth) const;
    // The length of that step.
    float StepLength(Vec2 goal, float nearShare) const;
    // Swings the sword towards a point.
    void AimSword(Vec2 goal, float speed = 1);
    // Raises the sword within `swordReach` of a point, and else the bow.
    void AimWeapon(Vec2 goal, float swordReach);
    // Moves sideways at random, so that several don't stand in one spot.
    void Jostle(float spread);
    // Scales the root by `scale`.
    void ScaleRoot(bool mirrored = false);
    // Changes only the depth.
    void SetDepth(float depth) { SetPosition({Position().xy(), depth}); }

private:
    Tween walk;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
