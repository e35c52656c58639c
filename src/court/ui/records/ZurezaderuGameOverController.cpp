/*
 * Shows the month the reign reached and the reason that GameController holds, and returns to the
 * login screen on a restart.
 */
#include "court/ui/records/ZurezaderuGameOverController.h"

#include "app/GameMaster.h"
#include "data/player/EmpUser.h"
#include "empire/sim/GameController.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ZurezaderuGameOverController, "ZurezaDeru.ZurezaderuGameOverController");

void ZurezaderuGameOverController::Show() {
    BaseDialogController::Show();
    tx_day->text = Format("{0}月", EmpUser::Month());
    // Without a reason, the text already in the label stays.
    if (!GameController::Reason().empty()) tx_reason->text = GameController::Reason();
}

void ZurezaderuGameOverController::OnGameRestart() { GameMaster::ToLogin(); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
