// The ancestor worship.
#pragma once

namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskPolicyWorshipHelper {

// Holds the ceremony, which uses up bronze ware, and opens the narration. Always 1.
int WorshipSystem();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskPolicyWorshipHelper
