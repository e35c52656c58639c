/*
 * Shows the stocks and the ways to refill them, choosing the buttons by whether a tax is in force
 * and whether a city is lost. Show draws this once and then repeats it on a timer, so prices and
 * stocks stay current while the dialog is open. The handlers either redraw in place or, for
 * worship and relief, go back to the tasks and close.
 */
#include "court/ui/crisis/EmpireResourceEmptyController.h"

#include "app/menus/Menus.h"
#include "court/events/Answering.h"
#include "court/offices/GrainMinister.h"
#include "court/ui/crisis/Measures.h"
#include "court/ui/kit/Counsel.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/sim/TaskPolicyWorshipHelper.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(EmpireResourceEmptyController, "ZurezaDeru.EmpireResourceEmptyController");

void EmpireResourceEmptyController::Show() {
    BaseDialogController::Show();
    DisplayButtons();
    // The old timer is stopped first, or every reopening would add another refresh.
    StopAll();
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { DisplayButtons(); });
}

void EmpireResourceEmptyController::DisplayButtons() {
    const bool isTaxed = EmpResourceHelper::FoodTaxed() > 0 || EmpResourceHelper::GoldTaxed() > 0;
    const bool isCityLost = EmpResourceHelper::LoseCityValue() > 0;
    tx_stocks->text =
        Format("国库现有黄金{0}，粮食{1}。\n不够用，可以这样筹措：", Utils::FamatNumber(EmpResource::GoldRealValue()),
               Utils::FamatNumber(EmpResource::FoodRealValue()));
    btnTax->SetActive(!isTaxed);
    // Once taxed, the button is hidden and its price left empty, so that a tax no longer on offer
    // adds nothing to the loan terms below.
    const Price price = isTaxed ? Price() : Measures::PriceOf(OfficerTaskType::PolicyTaxAddIncome);
    btnTax->Child("info")->Get<Text>()->text = Counsel::WithPrice("国库从此有进项，百姓则要靠存粮度日", price);
    const Price worship = TaskPolicyWorshipHelper::PriceOfWorship(), relief = Measures::PriceOfRelief();
    Counsel::ShowPrice(tx_worshipPrice, worship);
    Counsel::ShowPrice(tx_reliefPrice, relief);
    // One line covers the loans of all three priced ways, so the terms are merged before it is
    // written.
    LoanTerms loan = price.loan;
    loan.Include(worship.loan);
    loan.Include(relief.loan);
    tx_loan->text = loan.Line();
    btnDefence->SetActive(isCityLost);
    // Untaxed with no city lost, tax and weapon trade show; untaxed with a loss, tax and defence;
    // taxed with a loss, defence and weapon trade; taxed without one, weapon trade alone.
    btnWeaponTrade->SetActive(isTaxed || !isCityLost);
}

void EmpireResourceEmptyController::OnTax() {
    OffierZhiSuNeiShiTasksHelper::OnFoodTax();
    DisplayButtons();
}

void EmpireResourceEmptyController::OnDefence() { Menus::Do("RecaptureCity"); }

void EmpireResourceEmptyController::OnChallenge() {
    Menus::Do("ChallengeInfoController");
    DisplayButtons();
}

void EmpireResourceEmptyController::OnWeaponTrade() {
    if (DefenceWeapon::IsBuildWeaponsFactory()) DisplayButtons();
    else Announce("兵器厂还没激活！");
}

void EmpireResourceEmptyController::OnWorship() {
    Measures::Worship();
    Measures::BackToTasks();
    OnClose();
}

void EmpireResourceEmptyController::OnRelief() {
    // On false the dialog stays open and the tasks are not shown.
    if (!Measures::RelieveOrBorrow()) return;
    Measures::BackToTasks();
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
