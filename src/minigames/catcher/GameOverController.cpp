/*
 * Registers the result dialog's component; its conduct comes from ResultDialogOf.
 */
#include "minigames/catcher/GameOverController.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(GameOverController, "Catcher.GameOverController");

}  // namespace Orvane::Game::Lumbrell::Catcher
