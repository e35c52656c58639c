// The course of a two-part saying. The board judges by itself, and a wrong answer ends nothing.
#pragma once

#include "minigames/frame/PuzzleController.h"
#include "minigames/xiehouyu/XiehouyuLevel.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

class GameController : public Puzzles::PuzzleGame<GameController, XiehouyuLevel> {
public:
    GameController();
    void FirstFrame() override;
    // Takes the level that the player is on.
    void Init() { LoadLevel(); }

protected:
    bool Deal() override;
    // Also marks the level as passed.
    void MoveOn() override;
    void ShowResult() override;
};

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
