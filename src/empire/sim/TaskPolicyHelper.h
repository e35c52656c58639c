// Carries out policies and a few other orders of the emperor. Each leaves its story in the queue of the narration.
#pragma once

#include "data/modes/CourtTypes.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/sim/PolicyCourse.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace TaskPolicyHelper {

// Carries out a policy of any kind as the policy screen does; nothing for a kind that has no executor.
void Execute(OfficerTaskType kind);
// What that would take now.
Price PriceOf(OfficerTaskType kind);

// The policies of the shared course by name; the table of `PolicyCourse` says what each does.
inline int PolicyPopul(OfficerTaskType officerTask) { return PolicyCourse::CarryOut(officerTask); }
inline int PolicyCivilMakeGame() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyCivilMakeGame); }
inline int PolicyHonestReform() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyHonestReform); }
inline int PolicyHonestAccount() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyHonestAccount); }
inline int PolicyHonestLaw() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyHonestLaw); }
inline int PolicyPowerWeapon() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyPowerWeapon); }
inline int PolicyPowerGate() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyPowerGate); }
inline int PolicyPowerGreatWall() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyPowerGreatWall); }
inline int PolicyCivilWordFormation() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyCivilWordFormation); }
inline int PolicyCivilSchool() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyCivilSchool); }
inline int PolicyCivilUnifiedThought() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyCivilUnifiedThought); }
inline int PolicyCivilCulture() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyCivilCulture); }
inline int PolicySoldierToFarmer() { return PolicyCourse::CarryOut(OfficerTaskType::PolicySoldierToFarmer); }

// The face amount of the gold that filling a workshop's crew costs.
float CrewFee(const Workshop &shop);
// Fills a weapon factory's crew and gives the number hired; -1 when the gold is short and may not be borrowed.
int EmployWorker(DefenceWeapon &weapon, bool isDebit);
// Fills a gate workshop's crew, unless the gold is short and may not be borrowed.
void BuyGateWork(DefenceGate &gate, bool isDebit);
// Gives an officer random shares of what the empire owns.
void OfficerReward(BlockOfficerType officerType);
// Sells land for the gold that is needed.
void SellLand(float gold, float food);
// Reads the chronicle out.
void PolicyDieCountry();

}  // namespace TaskPolicyHelper

// The farming policies of the shared course.
namespace TaskPolicyAgroHelper {
inline int PolicyLandIncrease() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyLandIncrease); }
inline int PolicyWaterSystem() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyWaterSystem); }
inline int PolicyImprovedFarmTools() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyImprovedFarmTools); }
inline int PolicyResearchSeed() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyResearchSeed); }
}  // namespace TaskPolicyAgroHelper

// Its policies of tax and trade.
namespace TaskPolicyTaxHelper {
inline int PolicyBizSilkRoads() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyBizSilkRoads); }
inline int PolicyBizCanal() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyBizCanal); }
inline int PolicyBizUniformMarket() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyBizUniformMarket); }
inline int PolicyTaxIronSalt() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyTaxIronSalt); }
inline int PolicyFoodTaxRateAdd() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyTaxAddIncome); }
inline int PolicyTaxFoodReduce() { return PolicyCourse::CarryOut(OfficerTaskType::PolicyTaxReduceIncome); }
}  // namespace TaskPolicyTaxHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
