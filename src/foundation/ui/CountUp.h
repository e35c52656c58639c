// A text that counts up, or down, to a number.
#pragma once

#include <functional>
#include <string>

#include "engine/tween.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

// Shows whole numbers in a pattern of Format and ends exactly on the last: CountUp(tx_gold, "黄金{0:N0}", 0, 500, 2).
// A new count on the same text ends the one before. The tween takes Unscaled, Delay, Ease and Done as any other.
Tween CountUp(const Ref<Text> &text, std::string pattern, double from, double to, float seconds);
// Counts up with a wording of one's own, which also gets the fractions: Utils::FamatNumber1.
Tween CountUp(const Ref<Text> &text, std::function<std::string(double)> wording, double from, double to, float seconds);

}  // namespace Orvane::Game::Lumbrell
