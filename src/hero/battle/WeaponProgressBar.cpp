/*
 * Draws the bar by resizing one sprite: showing and hiding both end in Fill, which sets size and
 * visibility together.
 */
#include "hero/battle/WeaponProgressBar.h"

#include <algorithm>

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(WeaponProgressBar, "Hero.WeaponProgressBar");

namespace {

constexpr Vec2 FullSize{0.96f, 0.08f}, HiddenSize{0.48f, 0.1f};
constexpr float StateHeight = 0.12f;
// A width of 0 would mean the picture's own.
constexpr float LeastWidth = 1e-4f;

}  // namespace

void WeaponProgressBar::Display(float share) {
    // Capped only at the top: 0.5 gives a width of 0.48, while 1.5 counts as 1 and gives 0.96.
    value = std::min(share, 1.f);
    Fill({FullSize.x * value, FullSize.y}, true);
}

// Leaves value alone, so that still holds the last share.
void WeaponProgressBar::DisplayState(float width) { Fill({width, StateHeight}, true); }

void WeaponProgressBar::Hide() { Fill(HiddenSize, false); }

void WeaponProgressBar::Fill(Vec2 size, bool shown) {
    progressValue->size = {std::max(size.x, LeastWidth), size.y};
    SetActive(shown);
}

}  // namespace Orvane::Game::Lumbrell::Hero
