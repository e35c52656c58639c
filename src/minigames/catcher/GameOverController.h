// The result dialog of the robber's board.
#pragma once

#include "minigames/catcher/GameController.h"
#include "minigames/frame/ResultDialog.h"

namespace Orvane::Game::Lumbrell::Catcher {

class GameOverController : public Puzzles::ResultDialogOf<GameOverController, GameController> {
public:
    static constexpr std::string_view Template = "CatcherGameOverController", Scene = "CatcherMain";
};

}  // namespace Orvane::Game::Lumbrell::Catcher
