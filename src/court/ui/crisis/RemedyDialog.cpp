/*
 * Runs the part that the crisis dialogs share: it prices the options and measures on a timer, and
 * passes each button on to Measures or TaskPolicyPowerHelper. A derived dialog supplies its
 * options through ListOptions.
 */
#include "court/ui/crisis/RemedyDialog.h"

#include "court/ui/crisis/Measures.h"
#include "court/ui/crisis/PricedOption.h"
#include "court/ui/kit/Counsel.h"
#include "data/ModeServices.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(RemedyDialog, "ZurezaDeru.RemedyDialog");

void RemedyDialog::Show() {
    BaseDialogController::Show();
    // The options come before Display, which reads the loans out of their cells.
    ListOptions();
    Display();
    StopAll();
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { Display(); });
}

void RemedyDialog::Display() {
    using enum OfficerTaskType;
    // The order must match tx_prices, index by index. Army and farmland stand here twice because
    // two buttons each lead to them: OnPower and OnPower2, OnAgro and OnExpand. A further entry
    // needs a further text, or at() throws.
    constexpr OfficerTaskType measures[] = {
        GongTaiweiTaskFoundArmy, GongTaiweiTaskFoundArmy, LangZhongLingTasksFoundGuarder, PolicyLandIncrease,
        PolicyWaterSystem,       PolicyLandIncrease,      PolicyImprovedFarmTools,        PolicyResearchSeed};
    // Starts with the loans of the options above, then adds those of the measures, so that one
    // line covers the whole dialog.
    LoanTerms loan = PricedOption::LoansOf(list);
    for (size_t index = 0; index < std::size(measures); ++index) {
        const Price price = Measures::PriceOf(measures[index]);
        Counsel::ShowPrice(tx_prices.at(index), price);
        loan.Include(price.loan);
    }
    tx_loan->text = loan.Line();
}

void RemedyDialog::OnPower() { TaskPolicyPowerHelper::OnPower(); }

// The security task is looked at after the army was ordered, so that it can take the new state
// into account, and before the dialog closes.
void RemedyDialog::OnPower2() {
    OnPower();
    TaskHelper::OnEmpireSecurityFinished();
    OnClose();
}

// Unlike OnExpand it takes the way through PolicyCourse and then checks the security task, but it
// leaves the dialog open.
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
