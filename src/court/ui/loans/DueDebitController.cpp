/*
 * Answers the two buttons of the notice: one leads to the court, the other narrates a recapture,
 * calls on an officer and starts the raising of soldiers.
 */
#include "court/ui/loans/DueDebitController.h"

#include "app/menus/MainButton.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/Narration.h"
#include "empire/sim/LogicOfficerController.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(DueDebitController, "ZurezaDeru.DueDebitController");

void DueDebitController::OnCourt() {
    // In the court scene closing the dialog is enough; from another scene the menu action makes
    // the change.
    if (AppConstant::gameType == GameSceneType::Zurezaderu) OnClose();
    else MenuActions::OnGameZurezaDeru();
}

void DueDebitController::OnRecapture() {
    Narrate("准备带兵收复城池！");
    Narrate("发现士兵数量不足！");
    LogicOfficerController::UseingOfficer(BlockOfficerType::GongTaiWei);
    Narrate("准备挑选精兵良将！");
    TaskPolicySoldierHelper::RaiseSoldiers();
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
