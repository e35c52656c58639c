// Crowds that break into the hall, and the hunger that drives them.
#pragma once

#include <string>

#include "empire/records/HallUrgentTask.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicMobController {

// Runs every tick; every 11th it looks whether the people starve.
void Process();
// Sends a crowd as an uprising: now, or after a delay and under a key by which it can be called off.
void AddMob(int num, const std::string &reason, UrgentTaskType urgentTaskType, int delay_second = 0,
            const std::string &keys = "");
// Sends a crowd now, with the guards that meet it; a large one is announced under a title.
void SendCrowd(int num, const std::string &reason, UrgentTaskType urgentTaskType, const std::string &title);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicMobController
