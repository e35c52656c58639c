/*
 * Ends a run in one dialog with two views, of which Failed and Successed each hide the other's and
 * show their own. Failed books the failure with Outcome before its view asks there for a revive.
 */
#include "lucky/ui/levels/GameOverController.h"

#include "engine/format.h"
#include "lucky/board/Outcome.h"
#include "lucky/records/LuckyLevel.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(GameOverController, "Lucky.GameOverController");

void GameOverController::Failed(const std::string &info) {
    Show();
    Outcome::Failed();
    successedView->SetActive(false);
    FailedDisplay();
    failedView->Show(info);
}

void GameOverController::FailedDisplay() const {
    failedView->tx_lv->text = Format("第{0}章", LuckyLevel::CurrentLevelId());
}

void GameOverController::Successed() {
    Show();
    failedView->SetActive(false);
    successedView->Show();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
