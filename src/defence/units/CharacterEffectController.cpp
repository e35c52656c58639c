/*
 * Moves one shared particle burst to just before a place and replays it there.
 */
#include "defence/units/CharacterEffectController.h"

#include "defence/board/BoardCell.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(CharacterEffectController, "Defence.CharacterEffectController");

void CharacterEffectController::Play(DirectionType direction, Vec2 pos) {
    constexpr float Ahead = 0.2f;
    const Vec2 step = BoardCell().Towards(direction).Place();
    instance->SetPosition(pos + step * Ahead);
    // A direction without a step has no angle, so the root is set to 0.
    instance->root->SetAngle(step == Vec2{} ? 0 : AngleOf(step) - 90);
    instance->effect->Play();
}

}  // namespace Orvane::Game::Lumbrell::Defence
