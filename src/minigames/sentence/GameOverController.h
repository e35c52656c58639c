// The result of a sentence that was put together rightly.
#pragma once

#include "minigames/frame/ResultDialog.h"
#include "minigames/sentence/GameController.h"

namespace Orvane::Game::Lumbrell::Sentence {

class GameOverController : public Puzzles::ResultDialogOf<GameOverController, GameController> {
public:
    static constexpr std::string_view Template = "SentenceGameOverController", Scene = "SentenceMain";

protected:
    std::string Solution() const override;
};

}  // namespace Orvane::Game::Lumbrell::Sentence
