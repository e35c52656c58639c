// The loading dialog of a puzzle whose levels come from the server.
#pragma once

#include <memory>

#include "app/start/PreLoadDialog.h"
#include "minigames/frame/PuzzleCalls.h"

namespace Orvane::Game::Lumbrell::Puzzles {

// `List` downloads a page of levels and merges it.
template <class T, class List> class LevelPreLoader : public PreLoadDialog<T> {
public:
    // The steps of every mode, then the first page of levels. Any answer will do, since levels ship with the game.
    static std::vector<StartStep> Steps() {
        std::vector<StartStep> steps = PreLoadDialog<T>::FirstSteps();
        steps.push_back({.type = int(PreLoadProgressType::GetLevels), .start = Download, .need = StepNeed::Nothing});
        return steps;
    }

private:
    // Asks for the list, and waits only a little for it.
    static void Download(StartStep::Answered answered) {
        // Only the request holds the callback, since the queue learns from its end that a request was given up.
        const auto pending = std::make_shared<StartStep::Answered>(std::move(answered));
        List::GetLevels(FirstPage, LevelsPerPage, [pending](const List *) { (*pending)(true); });
        const Ref<T> dialog = T::Current();
        dialog->Run(dialog->GoOnWithoutList(pending));
    }

    // Says that the list is late, and then ends its step. It is still merged when it comes.
    Routine GoOnWithoutList(std::weak_ptr<StartStep::Answered> pending) {
        constexpr float WaitSeconds = 4, ReadSeconds = 1.5f;
        co_await WaitSeconds;
        if (pending.expired()) co_return;
        this->tx_progressValue->text = "网络不畅，先玩本机的关卡";
        co_await ReadSeconds;
        if (const auto answered = pending.lock()) (*answered)(true);
    }
};

}  // namespace Orvane::Game::Lumbrell::Puzzles
