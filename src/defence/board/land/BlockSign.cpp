/*
 * Play remembers a direction and fires the matching trigger once the delay is over, always at
 * speed 1.
 */
#include "defence/board/land/BlockSign.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BlockSign, "Defence.BlockSign");

namespace {

// The clip that points in a direction.
std::string_view TriggerOf(DirectionType direction) {
    switch (direction) {
    case DirectionType::Right: return "to_right";
    case DirectionType::Left: return "to_left";
    case DirectionType::Top: return "to_up";
    default: return "to_down";
    }
}

}  // namespace

void BlockSign::Play(float delay, DirectionType towards) {
    direction = towards;
    // The direction is read when the delay ends, so a second Play in the meantime also changes
    // what the first one shows.
    After(delay, [this] { PlayAnimator(TriggerOf(direction)); });
}

void BlockSign::PlayAnimator(std::string_view trigger) {
    animator->speed = 1;
    animator->Fire(trigger);
}

}  // namespace Orvane::Game::Lumbrell
