#include "court/ui/crisis/RemedyDialog.h"

#include "court/ui/crisis/Measures.h"
#include "data/ModeServices.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(RemedyDialog, "ZurezaDeru.RemedyDialog");

void RemedyDialog::OnPower() { TaskPolicyPowerHelper::OnPower(); }

void RemedyDialog::OnPower2() {
    OnPower();
    TaskHelper::OnEmpireSecurityFinished();
    OnClose();
}

void RemedyDialog::OnAgro() {
    Measures::Policy(OfficerTaskType::PolicyLandIncrease);
    TaskHelper::OnEmpireSecurityFinished();
}

void RemedyDialog::OnGuard() { TaskPolicyPowerHelper::OnGuard(); }

void RemedyDialog::OnWaterSystem() { Measures::WaterSystem(); }

void RemedyDialog::OnExpand() { Measures::Expand(); }

void RemedyDialog::OnPolicyImprovedFarmTools() { Measures::Policy(OfficerTaskType::PolicyImprovedFarmTools); }

void RemedyDialog::OnPolicyResearchSeed() { Measures::Policy(OfficerTaskType::PolicyResearchSeed); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
