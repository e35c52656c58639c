#include "court/ui/loans/DueDebitController.h"

#include "app/menus/MainButton.h"
#include "court/offices/Commandant.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/Narration.h"
#include "empire/sim/LogicOfficerController.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(DueDebitController, "ZurezaDeru.DueDebitController");

void DueDebitController::OnCourt() {
    if (AppConstant::gameType == GameSceneType::Zurezaderu) OnClose();
    else MenuActions::OnGameZurezaDeru();
}

void DueDebitController::OnRecapture() {
    constexpr auto Commandant = BlockOfficerType::GongTaiWei;
    Narrate("准备带兵收复城池！");
    Narrate("发现士兵数量不足！");
    LogicOfficerController::UseingOfficer(Commandant);
    Narrate("准备挑选精兵良将！");
    const auto founding = HallOfficerTask::GetTask(Commandant, OfficerTaskType::GongTaiweiTaskFoundArmy);
    if (founding && founding->status < 0) {
        NarrateOrder("发现没有建立完善的军规制度！");
        TaskPolicySoldierHelper::FoundArmy(true, true);
    } else {
        TaskPolicySoldierHelper::PolicyFarmerToSoldier();
    }
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
