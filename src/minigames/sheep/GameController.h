// The course of a game of stacked tiles, in play and in the editor.
#pragma once

#include "minigames/frame/PuzzleController.h"
#include "minigames/sheep/SheepLevel.h"

namespace Orvane::Game::Lumbrell::DidodIv {

// Its first status is the scene's.
class GameController : public Puzzles::PuzzleGame<GameController, SheepLevel> {
public:
    GameController();
    void Created() override { Register(); }
    void FirstFrame() override { Init(); }

    // Builds the board of the level that the player is on.
    void Init();
    // The editor tries its board out.
    static void OnPlay();
    // The editor goes back to editing.
    static void OnEditMode();
    // A board begins again with its scene.
    static void Replay() = delete;

protected:
    void ShowResult() override;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
