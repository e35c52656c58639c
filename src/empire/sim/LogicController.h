// The economy's step of each second, and the outcome of wars.
#pragma once

#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// What a battle has brought or cost.
struct BattleInfo {
    float gold = 0, area = 0, food = 0;
    int popul = 0;
};

namespace LogicController {

// Lets the people eat, pay their taxes and grow for so many seconds; below 0, for the time since the last save.
void Process(float totalSeconds);
// Draws the outcome of a battle. Only that of a war is applied: refugees come, or land and gold are ceded.
BattleInfo OnBattleResult(bool isSuccessed, bool isToWar);
// Asks for every debt that is due, without writing any off.
void DueDebit();
// Advances the policies whose timed run is under way.
void CheckPolicys();

}  // namespace LogicController

namespace LogicCivilizationController {
// Raises the civilisation for a worship, less each time, and gives the gain; other tasks change nothing.
float GetCivil(TaskType taskType, OfficerTaskType officerTaskType);
}  // namespace LogicCivilizationController

namespace LogicMilitaryController {
// The military power.
float GetPower();
}  // namespace LogicMilitaryController

namespace LogicScienceTechnologyController {
using LogicMilitaryController::GetPower;
}  // namespace LogicScienceTechnologyController

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
