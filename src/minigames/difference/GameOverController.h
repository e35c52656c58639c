// The result of an odd character that was found.
#pragma once

#include "minigames/difference/GameController.h"
#include "minigames/frame/ResultDialog.h"

namespace Orvane::Game::Lumbrell::Difference {

class GameOverController : public Puzzles::ResultDialogOf<GameOverController, GameController> {
public:
    static constexpr std::string_view Template = "DifferenceGameOverController", Scene = "DifferenceMain";

protected:
    std::string Solution() const override;
};

}  // namespace Orvane::Game::Lumbrell::Difference
