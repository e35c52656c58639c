// The course that most policies share: activate, call the office, pay, apply, tell. A table says how each differs.
#pragma once

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "empire/sim/Price.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::PolicyCourse {

// Carries a policy of the table out; nothing for other kinds or without a row. Always 1.
int CarryOut(OfficerTaskType kind);
// What that would take now.
Price PriceOf(OfficerTaskType kind);
// Changes by how much a kind grows each second.
void AddGrowth(BlockPropType kind, float perSecond);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::PolicyCourse
