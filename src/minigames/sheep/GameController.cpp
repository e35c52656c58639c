/*
 * Starts a level by loading its row, showing it in the interface and handing its layout text to
 * the board. The editor calls switch the same controller between trying out and editing by setting
 * the status pair; they need a live _instance.
 */
#include "minigames/sheep/GameController.h"

#include "minigames/sheep/GameOverController.h"
#include "minigames/sheep/MapController.h"
#include "minigames/sheep/UIController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(GameController, "DidodIv.GameController");

GameController::GameController()
    : PuzzleGame(
          {.gameType = GameSceneType::DidodIv, .failedText = "失败！", .successText = "成功！", .dealsAgain = false}) {}

void GameController::Init() {
    // Without a level neither the interface nor the board is touched.
    if (!LoadLevel()) return;
    UIController::ShowLevel(*_currentLevel);
    MapController::OnCreate(_currentLevel->place_datas);
}

void GameController::OnPlay() {
    // Here the two statuses differ, while OnEditMode sets both to the same value.
    _instance->status = GameStatus::EditPlaying;
    _instance->statusOld = GameStatus::Idle;
}

void GameController::OnEditMode() {
    _instance->status = GameStatus::EditMode;
    _instance->statusOld = GameStatus::EditMode;
}

void GameController::ShowResult() { GameOverController::Get()->Show(true); }

}  // namespace Orvane::Game::Lumbrell::DidodIv
