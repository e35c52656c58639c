#include "court/ui/crisis/FiscalDeficitButton.h"

#include "app/menus/Menus.h"
#include "court/offices/GrainMinister.h"
#include "court/ui/crisis/EmpireFiscalDeficitController.h"
#include "court/ui/crisis/Measures.h"
#include "court/ui/kit/Counsel.h"
#include "data/ModeServices.h"
#include "empire/records/TaskHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(FiscalDeficitButton, "ZurezaDeru.FiscalDeficitButton");

void FiscalDeficitButton::LoadData(const FiscalDeficitData &option) {
    data = option;
    tx_name->text = data.name;
    const Price price = data.type == TaskType::Tax ? Measures::PriceOf(OfficerTaskType::PolicyTaxAddIncome) : Price();
    tx_info->text = Counsel::WithPrice(data.info, price);
}

void FiscalDeficitButton::OnHandle(TaskType type) {
    if (type == TaskType::IdiomChallenge) Menus::Do("ChallengeInfoController");
    if (type == TaskType::Defence) Menus::Do("RecaptureCity");
    if (type == TaskType::Miner) Menus::Do("MinerInfoController");
    if (type == TaskType::Tax) {
        Measures::Policy(OfficerTaskType::PolicyTaxAddIncome);
        TaskHelper::PolicyTaskFinished(OfficerTaskType::PolicyTaxAddIncome);
    }
    EmpireFiscalDeficitController::Get()->Show();
}

void FiscalDeficitButton::OnFoodTax() { OffierZhiSuNeiShiTasksHelper::OnFoodTax(); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
