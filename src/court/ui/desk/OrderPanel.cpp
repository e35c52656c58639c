#include "court/ui/desk/OrderPanel.h"

#include <optional>
#include <utility>

#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

void OrderPanel::Begin(std::function<void()> told) {
    tell = std::move(told);
    // Its lines are kept here, because the clock goes on behind the panel and queues some of its own.
    story.clear();
    while (const std::optional<ProcessRecorder> line = ProcessRecorder::Get()) story.push_back(*line);
    PlayAnimator("play", 1);
}

void OrderPanel::OnProgressFinshed() {
    const std::function<void()> told = std::exchange(tell, {});
    // The end of a reign closes all dialogs, and nothing may open over it.
    if (!told || CourtStatus::Get() == GameStatus::Gameover) return;
    ProcessRecorder::Clean();
    for (const ProcessRecorder &line : story) ProcessRecorder::Add(line);
    told();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
