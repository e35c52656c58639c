// How a dialog shows what an order will cost, and whether the court stands behind it.
#pragma once

#include <string>
#include <string_view>

#include "empire/sim/Price.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Counsel {

// The seconds after which a price is worked out anew, since the clock goes on behind the dialogs.
constexpr float RefreshSeconds = 0.5f;

// What is said of a levy that leaves a taxed people without a store.
constexpr std::string_view LevyStarves = "征后民间存粮不足一月，百姓必挨饿";

// Paints a button red, or as plain paper.
void Recommend(const Ref<Object> &button, bool isRed);
// Writes the line of a price, in red where the treasury is short.
void ShowPrice(const Ref<Text> &text, const Price &price);
// The words of an option, with a line for its price unless it is free.
std::string WithPrice(const std::string &info, const Price &price);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Counsel
