#include "miner/ui/HelperController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(HelperController, "Miner.HelperController");

void HelperController::OnClose() {
    BaseDialogController::OnClose();
    SetActive(false);
    Destroy(Ref<Object>(object));
}

}  // namespace Orvane::Game::Lumbrell::Miner
