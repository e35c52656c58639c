// The result of a cleared tile board.
#pragma once

#include "minigames/frame/ResultDialog.h"
#include "minigames/sheep/GameController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class GameOverController : public Puzzles::ResultDialogOf<GameOverController, GameController> {
public:
    static constexpr std::string_view Template = "SheepGameOverController", Scene = "SheepMain";
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
