// The course of a search for the odd character. The cells decide it: the right one wins, any other deals anew.
#pragma once

#include "minigames/difference/DifferenceLevel.h"
#include "minigames/frame/PuzzleController.h"

namespace Orvane::Game::Lumbrell::Difference {

class GameController : public Puzzles::PuzzleGame<GameController, DifferenceLevel> {
public:
    GameController() : PuzzleGame({.gameType = GameSceneType::Sentence}) {}
    void FirstFrame() override;
    // Takes the level that the player is on.
    void Init() { LoadLevel(); }

protected:
    bool Deal() override;
    void ShowResult() override;
};

}  // namespace Orvane::Game::Lumbrell::Difference
