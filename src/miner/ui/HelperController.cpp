/*
 * Pauses the game through GameController when the help dialog is shown, and lifts that pause when
 * it is disabled.
 */
#include "miner/ui/HelperController.h"

#include "miner/core/GameController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(HelperController, "Miner.HelperController");

void HelperController::Show() {
    BaseDialogController::Show();
    GameController::SetPaused(true);
}

void HelperController::Disabled() { GameController::SetPaused(false); }

}  // namespace Orvane::Game::Lumbrell::Miner
