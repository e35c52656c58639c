/*
 * Offers one remedy for a deficit and carries it out by its type. Most types handled here only
 * open another dialog through the menus, while the tax takes effect at once.
 */
#include "court/ui/crisis/FiscalDeficitButton.h"

#include "app/menus/Menus.h"
#include "court/offices/GrainMinister.h"
#include "court/ui/crisis/EmpireFiscalDeficitController.h"
#include "court/ui/crisis/Measures.h"
#include "data/ModeServices.h"
#include "empire/records/TaskHelper.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(FiscalDeficitButton, "ZurezaDeru.FiscalDeficitButton");

void FiscalDeficitButton::LoadData(const FiscalDeficitData &option) {
    data = option;
    // The price is handed over as a function, not a value, so it can be worked out again later.
    // Only the tax has a price and a warning here.
    if (data.type != TaskType::Tax) return Offer(data.name, data.info, [] { return Price(); });
    Offer(data.name, Format("{0}\n{1}", data.info, TaxWarning),
          [] { return Measures::PriceOf(OfficerTaskType::PolicyTaxAddIncome); });
}

void FiscalDeficitButton::OnHandle(TaskType type) {
    if (type == TaskType::IdiomChallenge) Menus::Do("ChallengeInfoController");
    if (type == TaskType::Defence) Menus::Do("RecaptureCity");
    if (type == TaskType::Miner) Menus::Do("MinerInfoController");
    if (type == TaskType::Tax) {
        Measures::Policy(OfficerTaskType::PolicyTaxAddIncome);
        TaskHelper::PolicyTaskFinished(OfficerTaskType::PolicyTaxAddIncome);
    }
    // This runs for every type, including one that matches none of the tests above.
    EmpireFiscalDeficitController::Get()->Show();
}

void FiscalDeficitButton::OnFoodTax() { OffierZhiSuNeiShiTasksHelper::OnFoodTax(); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
