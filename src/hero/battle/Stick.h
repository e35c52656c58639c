// The stick that steers the hero: a finger or the mouse anywhere on the field, the arrow keys, or W, A, S and D.
#pragma once

#include "engine/input.h"
#include "engine/rect.h"

namespace Orvane::Game::Lumbrell::Hero {

class Stick : public Joystick {
public:
    // Where it points, at most 1 long; nothing within the dead zone.
    Vec2 Value() const;
    // The ring comes to the finger.
    void PointerPressed(const Pointer &pointer) override;
    // The ring goes back to its resting place.
    void PointerReleased(const Pointer &pointer) override;
    // Notes that place.
    void Created() override { rest = ring->at; }
    // Shows where it points.
    void Frame() override;

    Ref<Rect> ring, handle;

    MORE_FIELDS(Joystick, ring, handle)

private:
    Vec2 rest;
};

}  // namespace Orvane::Game::Lumbrell::Hero
