// The minister of grain and revenue, who watches taxes and stores.
#pragma once

#include "empire/sim/GrainTax.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierZhiSuNeiShiTasksHelper {

// The least that he wants in stock of grain and of gold, and what he levies or borrows at a time.
constexpr float Reserve = GrainTax::Levy;

// A random step by which the grain tax of each second moves: from 0.5 to 2 per cent of the production.
int GetFoodProduction();
// Raises the rate of the grain tax and tells of it.
void OnFoodTax();
// Levies the tax on salt and iron and tells of it.
void OnGoldTax();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierZhiSuNeiShiTasksHelper
