/*
 * Opens the dialog at once, but keeps its banner hidden until the wait for other dialogs is over.
 */
#include "hero/battle/WarningController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(WarningController, "Hero.WarningController");

namespace {

constexpr int MostWaits = 14;
constexpr float WaitSeconds = 0.333f;

}  // namespace

void WarningController::Show() {
    banner->SetActive(false);
    SetActive(true);
    Run(WaittingForShow());
}

Routine WarningController::WaittingForShow() {
    // At most 14 waits of 0.333 seconds, about 4.7 in all; none if no dialog is open.
    for (int waits = 0; waits < MostWaits && IsDialogShowed(); ++waits) co_await WaitSeconds;
    banner->SetActive(true);
}

}  // namespace Orvane::Game::Lumbrell::Hero
