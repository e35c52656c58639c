/*
 * Presents one of two pleas, for an army or for a guard, and gives the order once it is granted.
 * Show stores the task, and from then on that field decides which price is displayed and which
 * order OnFound gives. A timer renews the price.
 */
#include "court/ui/tasks/FoundArmyController.h"

#include <string>

#include "court/ui/kit/Counsel.h"
#include "empire/records/OfficerHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "engine/format.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(FoundArmyController, "ZurezaDeru.FoundArmyController");

void FoundArmyController::Show(TaskType task) {
    BaseDialogController::Show();
    // Stored before DisplayPrice runs, because the price is chosen by it.
    taskType = task;
    std::string officer;
    if (task == TaskType::FoundArmy) {
        officer = OfficerHelper::GetOfficerFullName(BlockOfficerType::GongTaiWei);
        tx_title->text = "筹建军队";
        tx_info->text = "国家社稷不可没有军队，保护城池镇守边疆，此存亡之秋不可不察也，望陛下速速拨款拨粮筹建军队！";
    } else if (task == TaskType::FoundGuarder) {
        officer = OfficerHelper::GetOfficerFullName(BlockOfficerType::QingLangZhongLing);
        tx_title->text = "招募侍卫";
        tx_info->text = "近期多暴民强盗横行肆虐，为皇帝安危和保护国家资源，尽快建立一支侍卫军！";
    }
    tx_officer->text = Format("负责人:{0}", officer);
    tx_remark->SetActive(task == TaskType::FoundArmy && !TaskPolicySoldierHelper::IsArmyMissing());
    DisplayPrice();
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { DisplayPrice(); });
}

void FoundArmyController::DisplayPrice() {
    // Any task but FoundGuarder is priced as soldiers, the same split that OnFound makes.
    const Price price = taskType == TaskType::FoundGuarder ? TaskPolicySoldierHelper::PriceOfGuard()
                                                           : TaskPolicySoldierHelper::PriceOfSoldiers();
    Counsel::ShowPriceAndLoan(tx_price, price);
    Counsel::Recommend(btn_found, !price.isShort);
}

void FoundArmyController::OnFound() {
    // Closing comes first, so the callback has already run when the order is given.
    OnClose();
    if (taskType == TaskType::FoundGuarder) TaskPolicyPowerHelper::OnGuard();
    else TaskPolicyPowerHelper::OnPower();
}

void FoundArmyController::OnClose() {
    CourtDialog::OnClose();
    // Founding and plain closing both end here, so the callback gets true either way.
    CallIfThere(callback, true);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
