// The loading dialog that a mode shows before its scene. A mode's own is a thin type with its steps:
//
//     class SheepPreLoadController : public PreLoadDialog<SheepPreLoadController> {
//     public:
//         static constexpr std::string_view Template = "SheepPreLoadController";
//         static std::vector<StartStep> Steps() {
//             std::vector<StartStep> steps = FirstSteps();
//             steps.push_back({int(PreLoadProgressType::GetLevels), {}, [](StartStep::Answered answered) { … }});
//             return steps;
//         }
//     };
//     COMPONENT(SheepPreLoadController);                       its template builds on "PreLoadDialog"
//
// Each step is started once. One that can no longer get what it needs (`StartStep::need`) ends the dialog at once, with
// the reason in a toast; so does the end of its patience.
#pragma once

#include <algorithm>
#include <optional>
#include <vector>

#include "app/start/PreLoadQueue.h"
#include "engine/format.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Logs.h"

namespace Orvane::Game::Lumbrell {

// One step of a loading dialog's queue.
struct PreLoadProgressStatus {
    PreLoadProgressStatus() = default;
    explicit PreLoadProgressStatus(PreLoadProgressType type) : type(type) {}

    PreLoadProgressType type{};
    PreLoadStatusType status{};
    bool isProgress = false;
};

template <class T, class Base = BaseDialogController> class PreLoadDialog : public Dialog<T, Base> {
public:
    using Callback = std::function<void(PreLoadStatusType)>;

    // Seconds between two polls of a step, while it waits for its answer, and polls before the dialog gives up.
    static constexpr float BusyInterval = 0.1f;
    static constexpr int Patience = 300;

    // Consent, activation, login and the advertising codes.
    static std::vector<StartStep> FirstSteps() {
        return {StartSteps::PrivacyPolicy(int(PreLoadProgressType::PrivacyPolicy)),
                StartSteps::Activation(int(PreLoadProgressType::Activation)),
                StartSteps::Register(int(PreLoadProgressType::Register)),
                StartSteps::GetAdCode(int(PreLoadProgressType::GetAdCode))};
    }

    // Begins with an empty queue.
    void Created() override {
        Dialog<T, Base>::Created();
        queueProgress.Clear();
    }

    // Works through the steps and calls back once all are answered and the bar is full. During a run only the callback
    // is replaced.
    Ref<T> Show(Callback done) {
        callback = std::move(done);
        if (queueProgressNum > 0) return static_cast<T *>(this);
        // First, since a template that is saved inactive is only created now, which empties the queue.
        Base::Show();
        for (StartStep &step : T::Steps()) queueProgress.Add(std::make_shared<StartStep>(std::move(step)));
        queueProgressNum = float(queueProgress.Waiting());
        this->Run(PreLoadProgress());
        return static_cast<T *>(this);
    }

    // Takes the next step off the queue; nothing when there is none.
    static std::optional<PreLoadProgressStatus> GetPreLoadProgressStatus() {
        const StepQueue::Step step = T::instance ? T::instance->queueProgress.Take() : nullptr;
        if (!step) return {};
        return PreLoadProgressStatus(PreLoadProgressType(step->type));
    }

    // Lets the bar grow towards the share of steps that are done.
    void Frame() override {
        if (queueProgressNum <= 0) return;
        const float target = (queueProgressNum - float(queueProgress.Waiting())) / queueProgressNum;
        if (sl_progress && sl_progress->value < target)
            sl_progress->SetSilently(std::min(1.f, sl_progress->value + 0.02f));
    }

    // The next scene sets the game's status right; the dialog goes without touching it.
    void OnClose() override {
        T::instance = {};
        Destroy(this->object);
    }

    Ref<Slider> sl_progress;
    Ref<Text> tx_progressValue;
    Ref<Object> progressObjs;
    float queueProgressNum = 0;
    PreLoadQueue queueProgress;
    Callback callback;

    MORE_FIELDS(Base, sl_progress, tx_progressValue, progressObjs)

private:
    // Tells why the mode cannot begin, and gives the player the present scene back.
    void GiveUp(const std::string &reason) {
        Loading::Hide();
        Toast::Show(reason, 2);
        BaseDialogController::OnClose();
        OnClose();
    }

    // Tells developers that the steps are over, and how many are left.
    void LogEnd() const {
        Logs::Log(Format("--->>> 完成执行登陆任务...queueProgress.Count..{0}-- _instance.callback-{1}-",
                         queueProgress.Waiting(), callback ? "set" : ""));
    }

    // The run: polls the steps until they are over, then waits for the bar.
    Routine PreLoadProgress() {
        int polls = 0;
        queueProgress.Next();
        while (queueProgress.current) {
            const bool busy = queueProgress.current->status == PreLoadStatusType::Progressing;
            co_await (busy ? T::BusyInterval : 0.1f);
            std::optional<std::string> failure(PreLoadQueue::NetworkError);
            if (++polls <= T::Patience) failure = queueProgress.Advance();
            if (!failure) continue;
            LogEnd();
            co_return GiveUp(*failure);
        }
        LogEnd();
        while (sl_progress && sl_progress->value < 1) co_await 0.1f;
        const Callback done = callback;
        if (done) done(PreLoadStatusType::Successed);
        OnClose();
    }
};

}  // namespace Orvane::Game::Lumbrell
