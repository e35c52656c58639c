/*
 * Checks the size typed into the dialog and switches the running game to an empty grid for
 * editing, or stores a win and goes on to the next level.
 */
#include "minigames/catcher/GameEditModeController.h"

#include "engine/parse.h"
#include "minigames/catcher/MapController.h"
#include "minigames/catcher/UIController.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(GameEditModeController, "Catcher.GameEditModeController");

void GameEditModeController::OnEdit() {
    // Text that is no number becomes 0 and so fails the check below, before anything has changed;
    // 1 and 30 pass, 31 does not.
    const int rows = ParseNumber<int>(if_rowNum->text).value_or(0);
    const int columns = ParseNumber<int>(if_columnNum->text).value_or(0);
    if (std::min(rows, columns) < 1 || std::max(rows, columns) > LargestSide)
        return Toast::Show(Format("行数和列数要填1到{0}的整数！", LargestSide), 2);
    GameController::SetStatus(GameStatus::EditMode);
    UIController::CleanPanent();
    MapController::OnEdit(rows, columns);
    UIController::SetButtons(false);
    UIController::Info("点格子，依次换成水、地、火、石");
    OnClose();
}

void GameEditModeController::OnNext() {
    GameController::Get()->StoreWin();
    ResultDialogOf::OnNext();
}

}  // namespace Orvane::Game::Lumbrell::Catcher
