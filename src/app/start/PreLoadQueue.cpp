/*
 * Moves a loading dialog through its steps, one request at a time. Each Advance drops the steps
 * that are over, then starts the current one if it has not begun; the callback later writes the
 * outcome into the step's status. The static error_reason is shared with the network code, so it
 * is emptied before a request and again when its step ends.
 */
#include "app/start/PreLoadQueue.h"

#include <utility>

#include "app/platform/LocalServer.h"
#include "engine/log.h"
#include "foundation/net/BaseHttpHelper.h"

namespace Orvane::Game::Lumbrell {

namespace {

// Whether a step that is over has got what it needs.
bool Suffices(const StartStep &step) {
    if (!step.start || step.need == StepNeed::Nothing) return true;
    if (step.need == StepNeed::Success) return step.status == PreLoadStatusType::Successed;
    return step.status != PreLoadStatusType::Progressing;
}

}  // namespace

std::optional<std::string> PreLoadQueue::Advance() {
    while (current && IsOver()) {
        const std::string reason = std::exchange(BaseHttpHelper::error_reason, "");
        if (!Suffices(*current)) return reason.empty() ? std::string(NetworkError) : reason;
        Next();
    }
    if (current && current->start && current->status == PreLoadStatusType::Empty) Start();
    return {};
}

void PreLoadQueue::Start() {
    LocalServer::Revive();
    BaseHttpHelper::error_reason.clear();
    // Set before the call, because a start that answers at once would otherwise have its outcome
    // overwritten.
    current->status = PreLoadStatusType::Progressing;
    const auto step = std::make_shared<Step>(current);
    // Only the callback's copies own this pointer once Start returns, so its expiry means that no
    // answer can come.
    awaited = step;
    const auto answered = [step](bool successed) {
        // Some calls tell of a failure only by its reason.
        const bool failed = !successed || !BaseHttpHelper::error_reason.empty();
        (*step)->status = failed ? PreLoadStatusType::Failed : PreLoadStatusType::Successed;
    };
    Log::Guard("a step of loading", [&] { current->start(answered); });
}

bool PreLoadQueue::IsOver() const {
    if (!current->start) return !current->done || current->done();
    if (current->status == PreLoadStatusType::Progressing) return awaited.expired();
    return current->status != PreLoadStatusType::Empty;
}

}  // namespace Orvane::Game::Lumbrell
