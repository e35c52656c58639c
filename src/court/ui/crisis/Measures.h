// What the emperor can order when things run short. Each empties the narration, acts, and opens the narration.
#pragma once

#include "data/ModeServices.h"
#include "data/modes/CourtTypes.h"
#include "empire/sim/Price.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace Measures {

// What the measure for a policy, or for the duty of army, guard or grain tax, would take now.
Price PriceOf(OfficerTaskType kind);
// Builds water works.
void WaterSystem();
// Extends the farmland.
void Expand();
// Carries out any other policy, with every line of its bookkeeping.
void Policy(OfficerTaskType policy);
// Fills the people's store with grain, which is borrowed when the treasury is short of it.
void GrainLoan();
// Holds the ancestor worship.
void Worship();
// Opens the granaries and gives true, or only proposes a loan when the treasury is short of grain.
bool RelieveOrBorrow();
// What that would take now; a mere proposal is free.
Price PriceOfRelief();
// Opens the task board, below the narration that has just begun.
void BackToTasks();

}  // namespace Measures

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
