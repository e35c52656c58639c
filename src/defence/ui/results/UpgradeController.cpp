/*
 * Raises a piece of the guard's arms for free through GuardArms, which also reads the step count
 * checked here, and leads to the same level, the next one or home.
 */
#include "defence/ui/results/UpgradeController.h"

#include "defence/CourtLink.h"
#include "defence/ui/results/BattleResult.h"
#include "defence/ui/views/GuardArms.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/EmpCity.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(UpgradeController, "Defence.UpgradeController");

void UpgradeController::Upgrade(bool isSword) {
    if (GuardArms::PriceOf(isSword) < 0) return GuardArms::Refuse(isSword, "还没有激活该道具！");
    // With ad_num at 2, counts of 0 and 1 pass and 2 is refused.
    if (GuardArms::StepsInLevel(isSword) >= ad_num) return GuardArms::Refuse(isSword, "该级别升级次数已经使用完成！");
    GuardArms::Upgrade(isSword, false);
}

void UpgradeController::OnHome() { GoHome(); }

void UpgradeController::OnReplay() {
    BattleResult::ForgetBattle();
    EnterLevel(DefenseLevel::DefCurrentLevelId);
}

void UpgradeController::OnNext() {
    // The last level leads home before NextCity and the level number can move on.
    if (BattleResult::IsLastLevel()) return OnHome();
    ZurezaDeru::EmpCity::NextCity();
    EnterLevel(DefenseLevel::DefCurrentLevelId + 1);
}

}  // namespace Orvane::Game::Lumbrell::Defence
