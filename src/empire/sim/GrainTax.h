// The grain tax and its rate, which change together.
#pragma once

namespace Orvane::Game::Lumbrell::ZurezaDeru::GrainTax {

// The rate that policies step from and won cities are taxed at; 0 while there is no tax.
float Rate();
// The tax in force as a share of what the land bears.
float Share();
// What a single levy takes of the people's grain, and as much of their gold.
constexpr float Levy = 1'000'000;
// Whether a levy would bring a famine within a month, since the people live on their store: they are taxed, or their
// land bears too little.
bool DoesLevyStarve();
// Sets the tax to such a share and the rate with it, and notes that as a policy.
void Decree(float share);
// Raises the rate by a step and the tax by that share of the production; gives what it added.
float Raise();
// Lowers the rate by a step and sets the tax to that share of the production, never to more; gives the new tax.
float Cut();
// Puts a save right in which the tax was below 0, or the rate had fallen behind it.
void Repair();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::GrainTax
