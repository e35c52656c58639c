// What happens to debts that have come due.
#pragma once

#include "data/modes/CourtTypes.h"
#include "empire/records/HallDebitHistory.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicDebitController {

// What the task board's row for due debts carries as its policy.
constexpr OfficerTaskType DueDebtTask = OfficerTaskType::PolicyPopulIncrease;

// Asks for each due debt, and writes off those that are more than a month overdue.
void DueDebit();
// Lets a lender who was not paid send his bandits.
void RepayFailed(const HallDebitHistory &history);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicDebitController
