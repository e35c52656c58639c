// The integrity of the empire, and the corruption that follows from it. Integrity has no bounds.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicHonestController {

// How many times its face amount a payment costs; payers take at least 1.
float GetCorruptionRate();
// The integrity.
float GetHonest();
// Alias of GetHonest.
inline float HonestValue() { return GetHonest(); }
// Changes the integrity, saves it and tells of it.
void AddHonestValue(float value);
// Applies what an action of the censor or of the court does to the integrity, and gives the new one.
float Honest(TaskType taskType, OfficerTaskType officerTaskType);
// The integrity in words.
std::string Status();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicHonestController
