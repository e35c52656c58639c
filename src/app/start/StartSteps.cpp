/*
 * Holds the queue of start-up steps and builds the steps that start-ups share. Poll passes what is
 * done and calls Begin on the current step, which sends the request or counts the wait; the answer
 * comes back through the step's status. A step's own done test outranks that status.
 */
#include "app/start/StartSteps.h"

#include <algorithm>

#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "foundation/net/HttpHelper.h"

namespace Orvane::Game::Lumbrell {

namespace {

// Whether the queue can pass a step.
bool IsDone(const StartStep &step) { return step.done ? step.done() : step.status == PreLoadStatusType::Successed; }

}  // namespace

void StartStep::Reset() {
    status = PreLoadStatusType::Empty;
    polls = 0;
}

void StartStep::Begin(Answered answered) {
    if (!start) return;
    if (status == PreLoadStatusType::Progressing) {
        // With a limit of 20, the first 21 polls in progress compare 0 to 20 and only count; the
        // 22nd finds 21 and sets Empty, so the next poll sends again.
        if (limit > 0 && polls++ > limit) status = PreLoadStatusType::Empty;
        return;
    }
    status = PreLoadStatusType::Progressing;
    start(std::move(answered));
}

StepQueue::Step StepQueue::Take() {
    if (waiting.empty()) return {};
    Step step = std::move(waiting.front());
    waiting.pop_front();
    return step;
}

void StepQueue::Clear() {
    waiting.clear();
    current = {};
}

bool StepQueue::Poll() {
    while (current && IsDone(*current)) {
        const int passed = current->type;
        // Later steps of the list may follow in the same poll, further copies and earlier steps wait for the next.
        if (Next() && current->type <= passed) return true;
    }
    if (!current) return false;
    // The outcome is ignored. After a refusal a step whose done test still fails is sent again by
    // the next poll, while one without a test passes on any answer.
    current->Begin([step = current](bool) { step->status = PreLoadStatusType::Successed; });
    return true;
}

// The status is kept, so a step put back during its request still counts as in progress until
// Reset.
void StepQueue::PutBack() {
    if (current) AddFirst(std::move(current));
    current = {};
}

// The current step is not counted.
bool StepQueue::Has(int type) const {
    return std::any_of(waiting.begin(), waiting.end(), [&](const Step &step) { return step->type == type; });
}

namespace StartSteps {

StartStep PrivacyPolicy(int type) { return {type, EmpUser::IsAgreePolicyInfo}; }

StartStep Activation(int type) {
    const auto start = [](StartStep::Answered answered) {
        HttpHelper::DeviceActive([answered](bool successed, const std::string &) { answered(successed); });
    };
    return {type, EmpUser::IsActive, start, 20};
}

StartStep Register(int type) {
    const auto start = [](StartStep::Answered answered) {
        HttpUserHelper::UserRegisterOrLogin([answered](bool successed, const std::string &) { answered(successed); });
    };
    return {type, EmpUser::IsRegistered, start, 10};
}

StartStep GetResources(int type) {
    const auto start = [](StartStep::Answered answered) {
        HttpHelper::GetResources([answered](const std::string &) { answered(true); });
    };
    return {type, [] { return EmpResource::IsUpdated; }, start};
}

// The hooks are passed by reference, so a hook filled after this step was built is still the one
// called.
StartStep GetAdCode(int type) { return {type, std::cref(adCodesDone), std::cref(getAdCodes)}; }

}  // namespace StartSteps

}  // namespace Orvane::Game::Lumbrell
