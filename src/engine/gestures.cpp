// What fingers mean: gestures, and the virtual stick.
#include <algorithm>

#include "engine/input.h"
#include "engine/time.h"

// Turns the touches that Input lists into swipes, long presses, taps and double taps, and a
// pointer's drags into the direction of a stick. Gestures follows one finger that is off the
// interface; once a swipe or a long press is told, that touch no longer counts as a tap. Joystick
// keeps the finger of its first press and ignores others until Disabled lets go.
COMPONENT(Gestures);
COMPONENT(Joystick);

namespace {

// The nearest of the eight directions.
Swipe Towards(Vec2 way) {
    constexpr Swipe around[] = {Swipe::Right, Swipe::UpRight,  Swipe::Up,   Swipe::UpLeft,
                                Swipe::Left,  Swipe::DownLeft, Swipe::Down, Swipe::DownRight};
    // Adding 8 keeps the index from being negative: -90 degrees gives -2, then 6, which is Down.
    return around[(int(std::lround(AngleOf(way) / 45)) + 8) % 8];
}

}  // namespace

void Gestures::Frame() {
    const std::vector<Pointer> &touches = Input::Touches();
    const auto mine = std::ranges::find_if(
        touches, [&](const Pointer &touch) { return !touch.onInterface && (!down || touch.finger == last.finger); });
    if (mine != touches.end()) {
        if (!down) {
            current = Swipe::None;
            longTold = false;
        }
        down = true;
        last = *mine;
        const Vec2 way = last.screen - last.start;
        if (current != Swipe::None) {
            if (last.delta == Vec2{}) return;
            current = Towards(way);
            if (swiping) swiping(current, last);
        } else if (way.Length() >= swipeDistance) {
            current = Towards(way);
            if (swiped) swiped(current, last);
        } else if (!longTold && last.held >= longSeconds) {
            longTold = true;
            if (longPressed) longPressed(last);
        }
        return;
    }
    // The followed finger is no longer among the touches, so it has lifted; last still holds its
    // final state.
    if (!down) return;
    down = false;
    if (current != Swipe::None) {
        if (swipeEnded) swipeEnded(current, last);
    } else if (!longTold && last.held <= tapSeconds) {
        const bool twice = lastTap >= 0 && Time::UnscaledNow() - lastTap <= double(doubleSeconds);
        // After a double tap -1 forgets the time, so a third quick tap starts a new pair.
        lastTap = twice ? -1 : Time::UnscaledNow();
        if (tapped) tapped(last);
        if (twice && doubleTapped) doubleTapped(last);
    }
    if (ended) ended(last);
}

void Joystick::PointerPressed(const Pointer &pointer) {
    if (finger >= 0) return;
    finger = pointer.finger;
    first = object->ToLocal(pointer.canvas);
    if (knob) home = knob->LocalPosition();
}

void Joystick::Dragged(const Pointer &pointer) {
    if (pointer.finger == finger && radius > 0) Point((object->ToLocal(pointer.canvas) - Vec3(first)) / radius);
}

void Joystick::PointerReleased(const Pointer &pointer) {
    if (pointer.finger == finger) Disabled();
}

void Joystick::Disabled() {
    if (finger < 0) return;
    Point({});
    finger = -1;
}

void Joystick::Point(Vec2 towards) {
    // Shorter pushes keep their length: half the radius gives 0.5, while twice the radius gives 1.
    direction = towards.Length() > 1 ? towards.Normalised() : towards;
    if (knob) knob->SetLocalPosition(home + Vec3(direction * radius));
}
