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
#pragma once

#include <algorithm>
#include <optional>
#include <vector>

#include "app/start/StartSteps.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/Toast.h"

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

    // Seconds between two looks at a step, while it waits for its answer, and looks before the dialog gives up.
    static constexpr float BusyInterval = 0.1f;
    static constexpr int Patience = 300;

    // Consent, activation, login and the advertising codes.
    static std::vector<StartStep> FirstSteps() {
        return {StartSteps::PrivacyPolicy(int(PreLoadProgressType::PrivacyPolicy)),
                StartSteps::Activation(int(PreLoadProgressType::Activation)),
                StartSteps::Register(int(PreLoadProgressType::Register)),
                StartSteps::GetAdCode(int(PreLoadProgressType::GetAdCode))};
    }

    void Created() override {
        Dialog<T, Base>::Created();
        queueProgress.Clear();
    }

    // Works through the steps and calls back once all are answered and the bar is full.
    Ref<T> Show(Callback done) {
        for (StartStep &step : T::Steps()) queueProgress.Add(std::make_shared<StartStep>(std::move(step)));
        queueProgressNum = float(queueProgress.Waiting());
        Base::Show();
        callback = std::move(done);
        this->Run(PreLoadProgress());
        return static_cast<T *>(this);
    }

    static std::optional<PreLoadProgressStatus> GetPreLoadProgressStatus() {
        const StepQueue::Step step = T::instance ? T::instance->queueProgress.Take() : nullptr;
        if (!step) return {};
        return PreLoadProgressStatus(PreLoadProgressType(step->type));
    }

    void Frame() override {
        if (queueProgressNum <= 0) return;
        const float target = (queueProgressNum - float(queueProgress.Waiting())) / queueProgressNum;
        if (sl_progress && sl_progress->value < target)
            sl_progress->SetSilently(std::min(1.f, sl_progress->value + 0.02f));
    }

    // The next scene sets the game's status right; the dialog goes without touching it.
    void OnClose() override {
        T::instance = {};
        Destroy(Ref<Object>(this->object));
    }

    Ref<Slider> sl_progress;
    Ref<Text> tx_progressValue;
    Ref<Object> progressObjs;
    float queueProgressNum = 0;
    StepQueue queueProgress{false};
    Callback callback;

    MORE_FIELDS(Base, sl_progress, tx_progressValue, progressObjs)

private:
    Routine PreLoadProgress() {
        int looks = 0;
        queueProgress.Next();
        while (queueProgress.current) {
            const bool busy = queueProgress.current->status == PreLoadStatusType::Progressing;
            co_await (busy ? T::BusyInterval : 0.1f);
            if (++looks > T::Patience) {
                Toast::Show("网络出现错误！", 2);
                OnClose();
                co_return;
            }
            queueProgress.Look();
        }
        while (sl_progress && sl_progress->value < 1) co_await 0.1f;
        const Callback done = callback;
        if (done) done(PreLoadStatusType::Successed);
        OnClose();
    }
};

}  // namespace Orvane::Game::Lumbrell
