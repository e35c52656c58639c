#include "court/ui/tasks/TaskInfoButton.h"

#include "court/events/Answering.h"
#include "court/offices/GrainMinister.h"
#include "data/player/ProcessRecorder.h"
#include "empire/records/Narration.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicLandController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(TaskInfoButton, "ZurezaDeru.TaskInfoButton");

namespace {

// Carries out a policy of farming and tells of it.
void Farm(OfficerTaskType kind) {
    ProcessRecorder::Clean();
    TaskPolicyHelper::Execute(kind);
    if (kind == OfficerTaskType::PolicyWaterSystem) Narrate("已完成任务！");
    if (kind == OfficerTaskType::PolicyLandIncrease || kind == OfficerTaskType::PolicyWaterSystem)
        ShowNarrationFiltered();
    else ShowNarration();
}

}  // namespace

void TaskInfoButton::Display(const TaskinfoData &remedy) {
    data = remedy;
    tx_name->text = data.name;
    tx_info->text = data.info;
}

void TaskInfoButton::OnClick() {
    CallIfThere(object->GetAbove<BaseDialogController>(), &BaseDialogController::OnClose);
    FoodHandle(data.type);
}

void TaskInfoButton::FoodHandle(OfficerTaskType kind) {
    switch (kind) {
    case OfficerTaskType::PolicyLandIncrease:
    case OfficerTaskType::PolicyWaterSystem:
    case OfficerTaskType::PolicyImprovedFarmTools:
    case OfficerTaskType::PolicyResearchSeed: Farm(kind); break;
    case OfficerTaskType::GongTaiweiTaskFoundArmy: TaskPolicyPowerHelper::OnPower(); break;
    case OfficerTaskType::LangZhongLingTasksFoundGuarder: TaskPolicyPowerHelper::OnGuard(); break;
    case OfficerTaskType::QingZhiSuNeiShiTasksFoodTax: OffierZhiSuNeiShiTasksHelper::OnFoodTax(); break;
    default: break;
    }
    LogicLandController::Init(false);
    TaskHelper::OnEmpireSecurityFinished();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
