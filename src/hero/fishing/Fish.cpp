/*
 * Moves a fish sideways in small steps and wraps it round: one going left reaches -7 and re-enters
 * at 9, one going right goes from 7 to -7.
 */
#include "hero/fishing/Fish.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(Fish, "Hero.Fish");

namespace {

constexpr float Shore = 7, RightEntry = 9, StepSeconds = 0.01f;

}  // namespace

Routine Fish::FishMoveing() {
    for (;;) {
        SetPosition({Position().x + (isleft ? -fishSpeed : fishSpeed), Position().y});
        co_await StepSeconds;
        if (isleft ? Position().x <= -Shore : Position().x >= Shore) Return();
    }
}

void Fish::Return() { SetPosition({isleft ? RightEntry : -Shore, Position().y}); }

}  // namespace Orvane::Game::Lumbrell::Hero
