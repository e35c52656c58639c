/*
 * Offers one remedy with name, text and price, and carries it out on a click. Display keeps the
 * data, because the click works from its type. FoodHandle is static and needs no button, so a
 * remedy can also be carried out from elsewhere.
 */
#include "court/ui/tasks/TaskInfoButton.h"

#include "court/offices/GrainMinister.h"
#include "court/ui/crisis/Measures.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicLandController.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "engine/format.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(TaskInfoButton, "ZurezaDeru.TaskInfoButton");

void TaskInfoButton::Display(const TaskinfoData &remedy) {
    data = remedy;
    // The food tax alone gets a warning, on a line below its text.
    const bool isTax = data.type == OfficerTaskType::QingZhiSuNeiShiTasksFoodTax;
    // The price goes along as a function, so it can be asked for again instead of being fixed at
    // this moment.
    Offer(data.name, isTax ? Format("{0}\n{1}", data.info, TaxWarning) : data.info,
          [type = data.type] { return Measures::PriceOf(type); });
}

void TaskInfoButton::OnClick() {
    CallIfThere(object->GetAbove<BaseDialogController>(), &BaseDialogController::OnClose);
    FoodHandle(data.type);
}

void TaskInfoButton::FoodHandle(OfficerTaskType kind) {
    switch (kind) {
    case OfficerTaskType::PolicyLandIncrease: Measures::Expand(); break;
    case OfficerTaskType::PolicyWaterSystem: Measures::WaterSystem(); break;
    case OfficerTaskType::PolicyImprovedFarmTools:
    case OfficerTaskType::PolicyResearchSeed: Measures::Policy(kind); break;
    case OfficerTaskType::GongTaiweiTaskFoundArmy: TaskPolicyPowerHelper::OnPower(); break;
    case OfficerTaskType::LangZhongLingTasksFoundGuarder: TaskPolicyPowerHelper::OnGuard(); break;
    case OfficerTaskType::QingZhiSuNeiShiTasksFoodTax: OffierZhiSuNeiShiTasksHelper::OnFoodTax(); break;
    default: break;
    }
    // Both steps follow the switch, so they work on the state that the remedy leaves. They run
    // even for a kind that matches no case.
    LogicLandController::Init(false);
    TaskHelper::OnEmpireSecurityFinished();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
