// An empire that is founded without its dialogs, for scripts, tests and benchmarks.
#pragma once

#include <vector>

#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace StagedEmpire {

// The twelve offices.
std::vector<BlockOfficerType> AllOffices();
// Wipes the empire and founds one with land, people, a full treasury and granary, and these ministers. One that
// is running has passed its start dialog, and no siege is on its way.
void Found(const std::vector<BlockOfficerType> &ministers, bool isRunning = true);

}  // namespace StagedEmpire

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
