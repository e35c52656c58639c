#include "miner/ui/HelperController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(HelperController, "Miner.HelperController");

void HelperController::OnClose() {
    BaseDialogController::OnClose();
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Miner
