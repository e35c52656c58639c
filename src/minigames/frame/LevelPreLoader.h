// The loading dialog of a puzzle whose levels come from the server.
#pragma once

#include "app/start/PreLoadDialog.h"
#include "minigames/frame/PuzzleCalls.h"

namespace Orvane::Game::Lumbrell::Puzzles {

// `List` downloads a page of levels and merges it.
template <class T, class List> class LevelPreLoader : public PreLoadDialog<T> {
public:
    // The steps of every mode, then the first page of levels. Any answer will do, since levels ship with the game.
    static std::vector<StartStep> Steps() {
        std::vector<StartStep> steps = PreLoadDialog<T>::FirstSteps();
        const auto download = [](StartStep::Answered answered) {
            List::GetLevels(FirstPage, LevelsPerPage, [answered](const List *) { answered(true); });
        };
        steps.push_back({.type = int(PreLoadProgressType::GetLevels), .start = download, .need = StepNeed::Nothing});
        return steps;
    }
};

}  // namespace Orvane::Game::Lumbrell::Puzzles
