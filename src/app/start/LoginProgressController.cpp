/*
 * Runs the start-up of the Login scene as a queue of steps from one static table that outlives the
 * scene. Created queues the first steps, Add appends those of a mode, and OnLogin starts Progress,
 * which refills the queue, polls one step at a time and finishes in End. A refusal travels through
 * BaseHttpHelper::error_reason: Progress shows it and puts the step back, then End clears it and
 * restores the buttons. Meanwhile Frame moves the bar by the number of steps still waiting.
 */
#include "app/start/LoginProgressController.h"

#include <algorithm>
#include <map>
#include <ranges>

#include "app/platform/LocalServer.h"
#include "foundation/net/BaseHttpHelper.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(LoginProgressController);

namespace {

using Type = LoginProgressType;

// What the bar grows by in a frame, and the time between two polls of a step.
constexpr float BarStep = 0.02f, PollSeconds = 0.25f;

// Listed in the order in which they run; Refill relies on it.
constexpr std::array FirstSteps{Type::PrivacyPolicy, Type::Activation, Type::Register, Type::GetResources,
                                Type::GetAdCode};

// Shared by all runs and scenes, so that a request that is on its way is not sent twice.
std::map<int, StepQueue::Step> &Steps() {
    // Built on first use, so SetStep finds the table however early it is called.
    static std::map<int, StepQueue::Step> steps = [] {
        std::map<int, StepQueue::Step> table;
        const auto add = [&](StartStep (*make)(int), Type type) {
            table[int(type)] = std::make_shared<StartStep>(make(int(type)));
        };
        add(StartSteps::PrivacyPolicy, Type::PrivacyPolicy);
        add(StartSteps::Activation, Type::Activation);
        add(StartSteps::Register, Type::Register);
        add(StartSteps::GetResources, Type::GetResources);
        add(StartSteps::GetAdCode, Type::GetAdCode);
        return table;
    }();
    return steps;
}

// The step of a type; nothing when nobody has put it in.
StepQueue::Step StepOf(Type type) {
    const auto found = Steps().find(int(type));
    return found == Steps().end() ? nullptr : found->second;
}

}  // namespace

void LoginProgressController::SetStep(StartStep step) {
    Steps()[step.type] = std::make_shared<StartStep>(std::move(step));
}

void LoginProgressController::Created() {
    SceneSingleton::Created();
    for (const Type type : FirstSteps) queueProgress.Add(StepOf(type));
    queueProgressNum += float(queueProgress.Waiting());
}

void LoginProgressController::Frame() {
    if (!isShowProgress) return;
    // With 5 steps in total and 2 waiting, the target is (5 - 2) / 5 = 0.6, which an empty bar
    // reaches in about 30 frames. A lower target never pulls the bar back.
    const float target = (queueProgressNum - float(queueProgress.Waiting())) / queueProgressNum;
    if (sl_progress->value < target) sl_progress->SetSilently(std::min(1.f, sl_progress->value + BarStep));
}

void LoginProgressController::Add(LoginProgressType type) {
    const StepQueue::Step step = StepOf(type);
    if (!instance || !step) return;
    instance->queueProgress.Add(step);
    instance->queueProgress.Add(step);
}

LoginProgressType LoginProgressController::GetLoginProgressType() {
    const StepQueue::Step step = instance ? instance->queueProgress.Take() : nullptr;
    return step ? Type(step->type) : Type::Empty;
}

bool LoginProgressController::IsFinished() {
    // The bar trails the queue, so an empty queue alone does not count as finished.
    return instance && instance->queueProgress.Waiting() == 0 && instance->sl_progress->value >= 1 &&
           instance->isClickedLogin;
}

void LoginProgressController::Reset() {
    for (const auto &step : Steps() | std::views::values) step->Reset();
}

void LoginProgressController::StopProgress() {
    if (!instance) return;
    instance->StopAll();
    instance->queueProgress.PutBack();
    // The stopped routine no longer reaches End, so the flag is cleared here; otherwise OnLogin
    // would not start another run.
    instance->isLoginProgressRunning = false;
}

void LoginProgressController::ShowButtons() {
    if (instance) instance->DisplayProgressView(false);
}

void LoginProgressController::DisplayProgressView(bool show) {
    isShowProgress = show;
    if (!show) Loading::Hide();
    btnObjs->SetActive(!show);
    progressObjs->SetActive(show);
}

void LoginProgressController::Start(LoginProgressType type, Callback callback) {
    const StepQueue::Step step = StepOf(type);
    // Without a step for the type, the callback is not called.
    if (!step) return;
    if (step->done && step->done()) {
        if (callback) callback(LoginStatusType::Successed);
        return;
    }
    step->Begin([callback = std::move(callback)](bool successed) {
        if (callback) callback(successed ? LoginStatusType::Successed : LoginStatusType::Failed);
    });
}

void LoginProgressController::OnLogin(Callback callback) {
    if (!instance) return;
    instance->DisplayProgressView(true);
    // Stored before the check below, so a second click during a run only replaces the callback.
    instance->callback = std::move(callback);
    instance->isClickedLogin = true;
    if (!instance->isLoginProgressRunning) instance->Run(instance->Progress());
}

void LoginProgressController::Refill() {
    // Goes backwards because each step is put at the head: adding Register and then Activation
    // leaves Activation in front.
    for (const Type type : FirstSteps | std::views::reverse) {
        const StepQueue::Step step = StepOf(type);
        if (!queueProgress.Has(int(type)) && !step->done()) queueProgress.AddFirst(step);
    }
}

Routine LoginProgressController::Progress() {
    isLoginProgressRunning = true;
    LocalServer::Revive();
    // A reason left by an earlier request would otherwise end this run at its first poll.
    BaseHttpHelper::error_reason.clear();
    Reset();
    Refill();
    // Steps added since Created raise the total: 5 first steps and 3 more queued twice make 11.
    // After a failed run fewer may wait, and the larger total stays.
    queueProgressNum = std::max(queueProgressNum, float(queueProgress.Waiting()));
    bool working = queueProgress.Next();
    // The last step has left the queue while it still waits for its answer.
    while (working && (queueProgress.current || !IsFinished())) {
        co_await PollSeconds;
        if (!BaseHttpHelper::error_reason.empty()) {
            Toast::Show(BaseHttpHelper::error_reason, 2);
            queueProgress.PutBack();
            break;
        }
        // The next step is taken only when none is under way, so they run one after another.
        working = queueProgress.current || queueProgress.Next();
        queueProgress.Poll();
    }
    End();
}

void LoginProgressController::End() {
    // Read before the reason is cleared, as nothing else here tells of the refusal.
    const bool failed = !BaseHttpHelper::error_reason.empty();
    BaseHttpHelper::error_reason.clear();
    isLoginProgressRunning = false;
    if (failed) return DisplayProgressView(false);
    // Called through a copy, with the running flag already down, because the callback may itself
    // call OnLogin and replace the member.
    const Callback done = callback;
    if (done) done(LoginStatusType::Successed);
}

}  // namespace Orvane::Game::Lumbrell
