// Amounts as texts tell them in full.
#pragma once

#include <string>

namespace Orvane::Game::Lumbrell {

// An amount without units and not rounded to a whole, but also without the tail of a float's error: 1200.5, not
// 1200.5001.
std::string PlainNumber(float amount);

}  // namespace Orvane::Game::Lumbrell
