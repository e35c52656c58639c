/*
 * Runs a round of the odd-character puzzle: the first frame loads the level and starts play, Deal
 * puts the level on the screen, and a result opens the dialog.
 */
#include "minigames/difference/GameController.h"

#include "minigames/difference/GameOverController.h"
#include "minigames/difference/UIController.h"
#include "minigames/difference/WordMatrixController.h"

namespace Orvane::Game::Lumbrell::Difference {

COMPONENT_NAMED(GameController, "Difference.GameController");

void GameController::FirstFrame() {
    Init();
    OnPlay();
    BeginPlaying();
}

bool GameController::Deal() {
    // The result dialog reads word3, so a level without it is refused before anything on the
    // screen changes.
    if (!_currentLevel || _currentLevel->word3.empty()) return false;
    UIController::CleanPanent();
    UIController::Get()->tx_lv->text = Format("第{0}关", _currentLevel->lv);
    WordMatrixController::Get()->Deal(*_currentLevel);
    return true;
}

void GameController::ShowResult() { GameOverController::Get()->Show(true); }

}  // namespace Orvane::Game::Lumbrell::Difference
