/*
 * Moves one shot frame by frame along its course and turns its picture to match. Start has to come
 * first, since it sets the place, the heading and the memory that later calls read. Each Step then
 * moves the shot, unless an arc is carrying it, and poses the picture. Straight and Homing courses
 * shift the object directly, while Thrown and Returning ones go through the body's velocity.
 */
#include "foundation/shots/Flight.h"

#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(Flight);

namespace {

constexpr float ArcSecondsForUnit = 0.125f;
// A shot counts as gone when its picture is.
constexpr float ViewMargin = 0.3f;

// A random value of a range.
float Drawn(Vec2 range) { return range.x == range.y ? range.x : Random::Range(range.x, range.y); }

}  // namespace

void Flight::Start(const Launch &launch) {
    SetPosition(launch.place);
    Aim(launch.heading);
    // A reused body may still carry the speed of its last flight, which would add to the next
    // throw.
    if (course == Course::Thrown) rb->SetVelocity({});
    tf_target = {};
    // Without this the first Pose would take the jump from the old place for travel.
    lastPlace = launch.place;
    wasInView = true;
    turnRate = Drawn(bend);
    spinRate = Drawn(spin);
}

void Flight::Step(float speed) {
    if (!arc.IsRunning()) Move(speed, Time::Delta());
    Pose(Time::Delta());
}

void Flight::Move(float speed, float seconds) {
    switch (course) {
    case Course::Straight:
        object->Translate(Turn({speed * seconds, 0}, Heading()));
        if (turnRate != 0) Aim(Heading() + turnRate * seconds);
        break;
    case Course::Homing:
        if (tf_target)
            object->Translate((tf_target->Position().xy() - Position().xy()).Normalised() * (speed * seconds));
        break;
    // Loses the whole launch velocity each second: sent out at 6, it flies at 3 after half a
    // second, stands after one and comes back at 6 after two.
    case Course::Returning: rb->SetVelocity(rb->Velocity() - launchVelocity * seconds); break;
    case Course::Still:
    case Course::Thrown: break;
    }
}

void Flight::Pose(float seconds) {
    if (staysUpright) object->SetAngle(0);
    if (spinRate != 0) tf_weapon->SetLocalAngle(tf_weapon->LocalAngle() + spinRate * seconds);
    if (!facesTravel) return;
    const Vec2 travel = Position().xy() - std::exchange(lastPlace, Position().xy());
    // A shot that did not move has no direction, so the picture keeps its angle.
    if (travel != Vec2{}) tf_weapon->SetAngle(AngleOf(travel) - Volleys::Up);
}

void Flight::Throw(Vec2 force) {
    rb->gravity = 1;
    // At once, so that a pause before the next physics step does not lose it.
    rb->AddImpulse(force * Time::PhysicsSeconds);
}

void Flight::Send(float speed) {
    launchVelocity = Turn({speed, 0}, Heading());
    rb->SetVelocity(launchVelocity);
}

Tween Flight::Arc(Vec2 end, float lift) {
    const Vec2 start = object->LocalPosition();
    const Vec2 middle = Lerp(start, end, 0.5f) + Vec2{0, lift};
    // The time follows from the straight distance, not from the curve: 8 units take 1 second
    // whatever the lift.
    arc = Tweens::LocalPath(object, {middle, end}, Distance(start, end) * ArcSecondsForUnit).Ease(Ease::Linear);
    return arc;
}

bool Flight::HasLeft(Area view) {
    if (course == Course::Still) return false;
    Area room{view.left - ViewMargin, view.bottom - ViewMargin, view.right + ViewMargin, view.top + ViewMargin};
    if (course == Course::Thrown) room.top = std::numeric_limits<float>::max();
    const bool isInView = room.Contains(Position());
    // Remembers the new state while testing the old one, so only the change from inside to outside
    // answers true.
    return std::exchange(wasInView, isInView) && !isInView;
}

}  // namespace Orvane::Game::Lumbrell
