// How a dialog shows what an order will cost, and whether the court stands behind it.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "empire/sim/Price.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Counsel {

// The seconds after which a price is worked out anew, since the clock goes on behind the dialogs.
constexpr float RefreshSeconds = 0.5f;

// Paints a button red, or as plain paper.
void Recommend(const Ref<Object> &button, bool isRed);
// Writes the line of a price, in red where the treasury is short.
void ShowPrice(const Ref<Text> &text, const Price &price);
// Writes that line, and a second one for what a loan may come to.
void ShowPriceAndLoan(const Ref<Text> &text, const Price &price);
// A line for what each choice would take, under its label, and a last one for what a loan may come to.
std::string PriceList(const std::vector<std::pair<std::string, Price>> &choices);
// Words in the red of a warning, for a text of another colour.
std::string Warning(const std::string &words);
// The words of an option, with a line for its price unless it is free.
std::string WithPrice(const std::string &info, const Price &price);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Counsel
