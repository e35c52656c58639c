// The course of the robber's game. It has one board, and ends with toasts: its status never says that it is over.
#pragma once

#include "minigames/catcher/CatcherLevel.h"
#include "minigames/frame/PuzzleController.h"

namespace Orvane::Game::Lumbrell::Catcher {

// Seconds until the camera takes touches again.
constexpr float CameraReleaseSeconds = 0.25f;

class GameController : public Puzzles::PuzzleGame<GameController, CatcherLevel> {
public:
    // The first line is the lowest: -1 water, 0 edge, 1 paving, 3 fire. The last is one cell apart, the guard's post.
    static constexpr std::string_view Board = "-1,0,0,0,0,0,0,0,0,0\n"
                                              "-1,-1,0,1,1,1,1,1,1,0\n"
                                              "-1,-1,-1,0,1,3,1,1,1,0\n"
                                              "-1,-1,-1,0,1,1,1,1,0\n"
                                              "-1,-1,-1,0,1,1,1,1,1,0\n"
                                              "-1,-1,0,1,1,1,3,1,1,0\n"
                                              "-1,0,1,1,1,1,1,1,1,0\n"
                                              "0,1,1,1,1,1,1,1,1,0\n"
                                              "0,1,1,1,1,1,1,1,1,0\n"
                                              "0,1,1,1,1,1,1,1,1,0\n"
                                              "0,0,0,0,0,0,0,0,0,0\n"
                                              "#";

    GameController() : PuzzleGame({.gameType = GameSceneType::Catcher}) {}
    // Also reads the props anew: other modes spend and earn them.
    void Created() override;
    void FirstFrame() override;
    // Lays ten by ten normal cells that belong to no board, to look at.
    void Init();

    METHODS(Init)

protected:
    void ShowResult() override;
};

}  // namespace Orvane::Game::Lumbrell::Catcher
