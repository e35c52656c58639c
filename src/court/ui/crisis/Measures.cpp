/*
 * Carries out the orders of the crisis dialogs and works out their prices, without any state of
 * its own. Each order clears ProcessRecorder before it acts, so that the narration tells of this
 * order and not of an earlier one. The work itself is left to the simulation helpers. The
 * treasury's grain, held against ReliefGrain, decides between relief and loan, both when the price
 * is shown and when the order is given.
 */
#include "court/ui/crisis/Measures.h"

#include "app/menus/Menus.h"
#include "court/events/Answering.h"
#include "court/events/DisasterHelper.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResource.h"
#include "empire/records/HallDebit.h"
#include "empire/records/Narration.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/PolicyCourse.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "empire/sim/TaskPolicyWorshipHelper.h"
#include "engine/format.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {
// The grain of a loan, and the least that the treasury must hold for a relief.
constexpr float ReliefGrain = 100'000;

// Whether the treasury holds enough for a relief.
bool IsStocked() { return EmpResource::FoodRealValue() >= ReliefGrain; }
}  // namespace

Price Measures::PriceOf(OfficerTaskType kind) {
    using enum OfficerTaskType;
    // Army, guard and grain tax are duties rather than policies, so they are mapped to their own
    // prices here. The food tax, for one, costs what PolicyTaxAddIncome costs. Any other kind is
    // handed to PolicyCourse unchanged.
    switch (kind) {
    case GongTaiweiTaskFoundArmy: return TaskPolicySoldierHelper::PriceOfSoldiers();
    case LangZhongLingTasksFoundGuarder: return TaskPolicySoldierHelper::PriceOfGuard();
    case QingZhiSuNeiShiTasksFoodTax: return PolicyCourse::PriceOf(PolicyTaxAddIncome);
    default: return PolicyCourse::PriceOf(kind);
    }
}

void Measures::WaterSystem() {
    ProcessRecorder::Clean();
    TaskPolicyAgroHelper::PolicyWaterSystem();
    Narrate("已完成任务！");
    ShowNarrationFiltered();
}

void Measures::Expand() {
    ProcessRecorder::Clean();
    TaskPolicyAgroHelper::PolicyLandIncrease();
    ShowNarrationFiltered();
}

// Goes through PolicyCourse and opens the narration unfiltered, whereas Expand calls the farmland
// helper directly and opens the filtered one.
void Measures::Policy(OfficerTaskType policy) {
    ProcessRecorder::Clean();
    PolicyCourse::CarryOut(policy);
    ShowNarration();
}

void Measures::GrainLoan() {
    ProcessRecorder::Clean();
    // A treasury with exactly 100,000 counts as stocked, as it does in IsStocked; with 99,000 the
    // whole 100,000 is borrowed, not just the missing 1,000.
    if (EmpResource::FoodRealValue() < ReliefGrain) {
        Narrate("发现国库粮草库存不足,启动借贷流程");
        HallDebit::OnRandomDebit(ReliefGrain, 0);
    }
    NarrateOrder("开始施行扩建耕地政策！");
    LogicFinanceController::AddFoodStore(ReliefGrain);
    NarrateOrder(Format("已赈灾{0}粮草", ReliefGrain));
    ShowNarrationFiltered();
}

void Measures::Worship() {
    ProcessRecorder::Clean();
    TaskPolicyWorshipHelper::WorshipSystem();
    ShowNarration();
}

bool Measures::RelieveOrBorrow() {
    ProcessRecorder::Clean();
    // Tested once, before the relief can change the stock, so that the result names the branch
    // that really ran.
    const bool isStocked = IsStocked();
    if (isStocked) DisasterHelper::OnReliefPeoplePerform();
    else Menus::Do("DebitInfosAskController");
    return isStocked;
}

// Makes the same test as RelieveOrBorrow, so the price fits what the order would do. Pay takes
// gold first and grain second: the relief costs no gold.
Price Measures::PriceOfRelief() { return IsStocked() ? Price().Pay(0, float(AppConstant::reliefFood)) : Price(); }

void Measures::BackToTasks() {
    // The board has to open first, as the narration is then raised above it as the last sibling.
    // Without a current narration the board simply stays in front.
    Menus::Do("TaskInfoController");
    if (const Ref<ProcessRecordsController> narration = ProcessRecordsController::Current())
        narration->object->SetLastSibling();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
