// How a shot moves. It knows no mode: the shot that owns it calls Step while its game runs, and decides when it ends.
#pragma once

#include "engine/physics.h"
#include "engine/tween.h"
#include "foundation/shots/Volleys.h"

namespace Orvane::Game::Lumbrell {

// Still stays where it is put, Straight flies along its own up, Homing runs at tf_target, Thrown is left to gravity,
// Returning stops after a second and comes back.
ENUM(Course, Still, Straight, Homing, Thrown, Returning)

class Flight : public Component {
public:
    // Puts it at its beginning, also when it comes from a pool, and draws its bend and its spin.
    void Start(const Launch &launch);
    // One frame's way.
    void Step(float speed);
    // Turns it to a heading.
    void Aim(float heading) { object->SetAngle(heading - Volleys::Up); }
    // Turns it to a point.
    void AimAt(Vec2 point) { Aim(AngleOf(point - Position().xy())); }
    // Where its up points.
    float Heading() const { return object->Angle() + Volleys::Up; }

    // Throws it with one push: a force of 50 gives a speed of 1.
    void Throw(Vec2 force);
    // Sends a returning shot out along its heading.
    void Send(float speed);
    // Carries it to a point of its parent's space at 8 units a second, on a curve whose middle lies `lift` above the
    // straight line. Its own course rests meanwhile.
    Tween Arc(Vec2 end, float lift);
    // Ends an arc where it is, without its callback.
    void StopArc() { arc.Kill(); }

    // True once each time that it has flown out of the view. What was thrown may rise above it.
    bool HasLeft(Area view);

    Course course = Course::Straight;
    // Ranges "low high" in degrees a second: how a straight course bends, and how the picture spins.
    Vec2 bend, spin;
    // The picture points where the shot travels; the shot stays upright under a turning parent.
    bool facesTravel = false, staysUpright = false;
    // The picture, which points up.
    Ref<Object> tf_weapon;
    Ref<Object> tf_target;
    Ref<Body> rb;
    // What was drawn from `bend`.
    float turnRate = 0;

    FIELDS(course, bend, spin, facesTravel, staysUpright, tf_weapon, rb)

private:
    // Follows its course for so many seconds.
    void Move(float speed, float seconds);
    // Spins the picture, or points it along the way.
    void Pose(float seconds);

    Tween arc;
    Vec2 lastPlace, launchVelocity;
    float spinRate = 0;
    bool wasInView = true;
};

}  // namespace Orvane::Game::Lumbrell
