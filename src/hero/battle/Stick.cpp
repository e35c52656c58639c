/*
 * Turns a finger's drag or the held keys into one steering vector, and draws the ring and handle
 * from that same vector each frame.
 */
#include "hero/battle/Stick.h"

#include "hero/battle/BattleStatus.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(Stick, "Hero.Stick");

namespace {

constexpr float DeadZone = 0.12f, RestingAlpha = 0.45f;

// 1 while an arrow key or its letter is held.
float Held(std::string_view arrow, std::string_view letter) { return Input::Key(arrow) || Input::Key(letter) ? 1 : 0; }

}  // namespace

Vec2 Stick::Value() const {
    if (Direction().Length() > DeadZone) return Direction();
    // Opposite keys cancel to 0. Right with up gives (1, 1), normalised to about (0.71, 0.71), so
    // a diagonal is no longer than a straight push.
    return Vec2{Held("right", "d") - Held("left", "a"), Held("up", "w") - Held("down", "s")}.Normalised();
}

void Stick::PointerPressed(const Pointer &pointer) {
    Joystick::PointerPressed(pointer);
    ring->SetPosition(pointer.canvas);
}

void Stick::PointerReleased(const Pointer &pointer) {
    Joystick::PointerReleased(pointer);
    ring->at = rest;
}

void Stick::Frame() {
    const Vec2 value = Value();
    handle->at = value * radius;
    ring->alpha = value == Vec2{} ? RestingAlpha : 1;
    // Comes last because it overrides the alpha chosen above.
    if (!BattleStatus::IsRunning()) ring->alpha = 0;
}

}  // namespace Orvane::Game::Lumbrell::Hero
