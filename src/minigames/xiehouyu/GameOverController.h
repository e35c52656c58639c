// The result of a solved saying: both of its parts.
#pragma once

#include "minigames/frame/ResultDialog.h"
#include "minigames/xiehouyu/GameController.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

class GameOverController : public Puzzles::ResultDialogOf<GameOverController, GameController> {
public:
    static constexpr std::string_view Template = "XiehouyuGameOverController", Scene = "XiehouyuMain";

    // Back to the start screen.
    void OnExit() { GameMaster::ToLogin(); }

    MORE_METHODS(ResultDialog, OnExit)

protected:
    std::string Solution() const override;
};

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
