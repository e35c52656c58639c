// Lets deferred crowds into the hall when their time has come.
#pragma once

#include <string>

#include "empire/records/HallUrgentTask.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicUrgentTaskController {

// Runs every tick; every 7th it releases the crowds that are due.
void Process();
// Sends a crowd as refugees: now, or after a delay of more than three seconds.
void AddMob(int num, const std::string &reason, UrgentTaskType urgentTaskType, int delay_second = 0);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicUrgentTaskController
