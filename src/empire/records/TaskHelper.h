// Opens, counts and closes the rows of the task board. Each entry point does nothing when its row is missing, and
// counts the badge anew when it changes one.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallTask.h"
#include "empire/records/OfficerTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskHelper {

// ---- These put their row on top of the list, also when it is open already.
// Proposes a policy.
void PolicyTaskStart(OfficerTaskType officerTaskType);
// Proposes the weapons factory.
void WeaponsFactoryTaskStart();
// Lists the order to the miners that has this key.
void MinerTaskStart(const std::string &task_key);
// Makes a mining order of a memorial and lists it.
void MinerTaskStart(const HallNote &note);
// Makes an order to gather a herb's materials and lists it.
void MinerHerbsStart(const HallNote &note, BlockPropType type);
// Proposes the idiom challenge.
void ChallengeTaskStart();
// Proposes to reward an officer.
void OfficerRewardTaskStart();
// Proposes a levy.
void TaxTaskStart();
// Makes an order to impeach an officer and lists it.
void ImpeachTaskStart(BlockOfficerType officer_type, ImpeachType impeach_type);
// Lists the siege of the next city to be won, whatever place the memorial names: the task leads there.
void DefenceTaskStart(const HallNote &note);
// Lists the siege of the city under attack, if there is one.
void DefenceTaskStart(const std::string &reason);
// Lists the deficit while the month's grain balance is below 0, and closes it otherwise.
void FiscalDeficitTask();

// ---- These open their row only when it is closed.
// Asks for more food.
void OnFoodCrisisStart();
// Asks for the ancestor worship.
void OnWorshipSystemStart();
// Asks for a population policy.
void OnPolulPolicyStart(OfficerTaskType officerTaskType);
// Asks to repay a debt, if one is due.
void OnDueDebitStart(OfficerTaskType officerTaskType);
// Asks to fill an empty treasury.
void OnResourceEmptyStart(OfficerTaskType officerTaskType);
// Asks for a chancellor and a grand commandant.
void OnGetEmpireSecurityStart();
// Asks for so many soldiers.
void OnFarmerToSoldierStart(int num);

// ---- These end a task.
// Closes the policy task if it proposed this policy.
void PolicyTaskFinished(OfficerTaskType officerTaskType);
// Marks the row of an order to the miners as handled.
void MinerTaskFinished(const std::string &task_key);
// Closes the challenge if one was ordered.
void ChallengeTaskFinished();
// Closes the rewards when no officer waits for one.
void CheckOfficerRewardTasks();
// Closes the levy.
void TaxTasksFinished();
// Closes the impeachment.
void ImpeachTasksFinished();
// Closes the food crisis when hunger is low, and else marks it as under way.
void OnFoodCrisisCheck();
// Closes the worship.
void OnWorshipSystemFinished();
// Closes the population policy.
void OnPolulPolicyFinished();
// Closes the debts when none is due.
void OnDueDebitFinished();
// Closes the empty treasury when it can pay each due debt with its interest.
void OnResourceEmptyFinished();
// Closes the security task when both offices are held; with one it is under way.
void OnEmpireSecurityFinished();
// Closes the recruiting when the soldiers are there.
void OnFarmerToSoldierFinished();
// Counts a city that is held by now and names the next, or closes the defence after the last.
void DefenceTaskFinished();
// Closes any row.
void TaskFinished(HallTask &task);
// Closes every task whose cause has gone; the clock does so at each tick.
void CloseSettled();

// Sets a stored board right: the worship's policy, the siege and its city, and the tasks without a cause.
void Repair();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskHelper
