// The ancestor worship.
#pragma once

#include "empire/sim/Price.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskPolicyWorshipHelper {

// Holds the ceremony, which uses up bronze ware, and opens the narration. Always 1.
int WorshipSystem();
// What that would take now, with the dearest bronze ware that may have to be bought.
Price PriceOfWorship();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskPolicyWorshipHelper
