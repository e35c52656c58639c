/*
 * Lists the measures against hunger and carries out the one chosen. A click arrives from
 * FoodIncreaseButton at OnMeasure, which lets Take apply it, then checks the food crisis, returns
 * to the tasks and closes. Take also counts four of the measures, and ShowButton uses those counts
 * to decide which buttons to show.
 */
#include "court/ui/crisis/FoodIncreaseController.h"

#include "app/menus/Menus.h"
#include "court/ui/crisis/FoodIncreaseButton.h"
#include "court/ui/crisis/Measures.h"
#include "court/ui/kit/Counsel.h"
#include "court/ui/kit/Stats.h"
#include "data/ModeServices.h"
#include "data/modes/CourtOptions.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(FoodIncreaseController, "ZurezaDeru.FoodIncreaseController");

void FoodIncreaseController::Show() {
    BaseDialogController::Show();
    list->Show<FoodIncreaseButton>(FoodIncreaseData::GetDefaultData());
    // The list must be filled before this, because Display gathers the loan terms from its
    // options.
    Display();
    StopAll();
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { Display(); });
}

void FoodIncreaseController::Display() {
    tx_hunger->text = Stats::Of(Stats::Line::Harvest);
    if (EmpResourceHelper::FoodTaxing() > 0)
        tx_hunger->text += Counsel::Warning("\n粮税不减到0%，增产也到不了百姓手里");
    tx_loan->text = PricedOption::LoansOf(list).Line();
}

bool FoodIncreaseController::Take(OfficerTaskType type) {
    // The result tells OnMeasure whether the type was a measure applied here; false means that
    // nothing was done.
    switch (type) {
    case OfficerTaskType::PolicyWaterSystem:
        ++skillclick;
        Measures::WaterSystem();
        return true;
    case OfficerTaskType::LangZhongLingTasksFoundGuarder:
        ++guardclick;
        TaskPolicyPowerHelper::OnGuard();
        return true;
    case OfficerTaskType::PolicyLandIncrease:
        ++expandclick;
        Measures::Expand();
        return true;
    case OfficerTaskType::Debit:
        ++debitclick;
        Measures::GrainLoan();
        return true;
    case OfficerTaskType::PolicyTaxReduceIncome:
    case OfficerTaskType::PolicyPopulReduce:
    case OfficerTaskType::PolicyImprovedFarmTools:
    case OfficerTaskType::PolicyResearchSeed:
    case OfficerTaskType::PolicySoldierToFarmer: Measures::Policy(type); return true;
    default: return false;
    }
}

void FoodIncreaseController::OnMeasure(int type) {
    // The march is not among the cases of Take, so after opening its own dialog the method returns
    // at the next test, and this dialog stays open.
    if (OfficerTaskType(type) == OfficerTaskType::GongTaiweiTaskFoundArmy) Menus::Do("RecaptureCity");
    if (!Take(OfficerTaskType(type))) return;
    // Before the board is listed, so that it shows the crisis as it stands after the measure.
    TaskHelper::OnFoodCrisisCheck();
    Measures::BackToTasks();
    OnClose();
}

void FoodIncreaseController::ShowButton() {
    // Each pair takes turns. At 0 and 0 the skill button shows; one water system makes it 0 < 1,
    // so expansion shows; one expansion makes it 1 and 1, and skill returns. Guard and loan
    // alternate likewise, with guard first.
    btnExpandObj->SetActive(expandclick < skillclick);
    btnSkillObj->SetActive(expandclick >= skillclick);
    btnDebitObj->SetActive(debitclick < guardclick);
    btnGuardObj->SetActive(debitclick >= guardclick);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
