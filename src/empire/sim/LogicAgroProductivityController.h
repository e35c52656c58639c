// What the people grow and eat each second, and how hungry they are.
#pragma once

#include <string>

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicAgroProductivityController {

// Hunger above this many per cent is a famine.
constexpr float FamineRate = 10;

// What the people eat, and the grain tax.
float GetFoodNeed();
// What the people alone eat in a month.
float EatenInMonth();
// The grain tax while there is one, and else what the land bears: a taxed people lives on its store.
float GetFoodProduction();
// What the land bears; nothing is stored.
float ResetFoodGrow();
// What so much land would bear.
float GetFoodProduction(float land);
// The share of the need that is not grown, from 0 to 100. Unless `isReal`, it is 0 while the people have a store.
float GetHungerRate(bool isReal);
// Whether the hunger that is shown has fallen below a famine.
bool IsFamineOver();
// Lets raiders take from the people's stores.
void BeRobbed(const std::string &country);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicAgroProductivityController
