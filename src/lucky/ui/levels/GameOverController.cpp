#include "lucky/ui/levels/GameOverController.h"

#include "lucky/board/Outcome.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(GameOverController, "Lucky.GameOverController");

void GameOverController::Failed(const std::string &info) {
    Show();
    Outcome::Failed();
    successedView->SetActive(false);
    failedView->Show(info);
}

void GameOverController::Successed() {
    Show();
    Outcome::Successed();
    failedView->SetActive(false);
    successedView->Show();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
