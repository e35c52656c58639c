// Gives an office its task.
#pragma once

#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicOfficerController {

// Tells that an office gets a task, and recruits an officer when its seat is empty.
void UseingOfficer(BlockOfficerType officerType);
// Whether an office is held.
bool IsOfficer(BlockOfficerType officerType);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicOfficerController
