/*
 * Lets a dot wait out its own delay before its "play" animation starts.
 */
#include "hero/campaign/HeroPathPointView.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroPathPointView, "Hero.HeroPathPointView");

void HeroPathPointView::Play(float delay) {
    After(delay, [this] { PlayAnimator("play", 1); });
}

}  // namespace Orvane::Game::Lumbrell::Hero
