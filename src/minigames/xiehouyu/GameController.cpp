/*
 * Fills in the steps that PuzzleGame leaves to this game: dealing a level, moving the player on
 * and showing the result.
 */
#include "minigames/xiehouyu/GameController.h"

#include "minigames/xiehouyu/GameOverController.h"
#include "minigames/xiehouyu/UIController.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

COMPONENT_NAMED(GameController, "Xiehouyu.GameController");

GameController::GameController()
    : PuzzleGame({.gameType = GameSceneType::Xiehouyu, .successText = "", .resultDelay = 1, .guardLags = true}) {}

void GameController::FirstFrame() {
    Init();
    BeginPlaying();
    OnPlay();
}

bool GameController::Deal() {
    // Tested before the board is cleared, so a level without riddle or answer leaves the board as
    // it was.
    if (!_currentLevel || !_currentLevel->IsPlayable()) return false;
    UIController::CleanPanent();
    UIController::DisplayData(*_currentLevel);
    return true;
}

void GameController::MoveOn() {
    // Reset has to wait, since OnPassedUpgrade still looks up the current level to mark it.
    XiehouyuUser::OnPassedUpgrade(true);
    XiehouyuLevel::Reset();
}

void GameController::ShowResult() { GameOverController::Get()->Show(true); }

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
