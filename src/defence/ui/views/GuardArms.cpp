/*
 * Reads, pays for and raises the guard's two pieces on behalf of the screens. Upgrade itself
 * checks neither the lock, nor a step limit, nor the payment, so its callers have to do that
 * first.
 */
#include "defence/ui/views/GuardArms.h"

#include "empire/army/DefenseLevel.h"
#include "empire/army/EmpGuarder.h"
#include "empire/sim/LogicFinanceController.h"
#include "foundation/ui/Toast.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell::Defence::GuardArms {

float PriceOf(bool isSword) { return isSword ? EmpGuarder::GetSwordPrice() : EmpGuarder::GetArmourPrice(); }

ZurezaDeru::Price CostOf(bool isSword) { return ZurezaDeru::Price().Pay(PriceOf(isSword), 0); }

int StepsInLevel(bool isSword) {
    // Without a current level the counts come from a default DefenseLevel.
    const DefenseLevel level = DefenseLevel::CurrentLevel().value_or(DefenseLevel());
    return isSword ? level.ad_atk : level.ad_def;
}

void Upgrade(bool isSword, bool isGold) {
    if (isSword) EmpGuarder::OnUpgradeSword();
    else EmpGuarder::OnUpgradeArmour();
    DefenseLevel::UpgradeUpdate(isSword, isGold);
    Toast::Show("已成功升级！", 2);
}

void Pay(bool isSword) {
    using namespace ZurezaDeru;
    const FinanceType reason = isSword ? FinanceType::UpgradeSword : FinanceType::UpgradeArmour;
    // Takes the price of the step still to come, so it belongs before Upgrade.
    LogicFinanceController::PayGold(reason, BlockOfficerType::HuangDi, PriceOf(isSword));
}

void Refuse(bool isSword, const std::string &reason) {
    if (isSword) ToastEx::Show(reason, 2);
    else Toast::Show(reason, 2);
}

}  // namespace Orvane::Game::Lumbrell::Defence::GuardArms
