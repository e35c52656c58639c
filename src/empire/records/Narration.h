// The two kinds of lines in which the court tells what it does.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"
#include "data/player/ProcessRecorder.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// Queues a line about what an office does.
inline void Narrate(const std::string &line) { ProcessRecorder(ProcessType::AssignedTasks, line); }
// Queues a line about what the emperor orders or is asked for.
inline void NarrateOrder(const std::string &line) { ProcessRecorder(ProcessType::UserGold, line); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
