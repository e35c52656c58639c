// The start-up of the Login scene: what the server has to answer before a mode can begin, with its progress bar.
#pragma once

#include <functional>

#include "app/start/StartSteps.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class LoginProgressController : public SceneSingleton<LoginProgressController> {
public:
    using Callback = std::function<void(LoginStatusType)>;

    // The step in the table that Add and the starters use. Modes put in their own.
    static void SetStep(StartStep step);
    // Queues a step twice. A step that nobody has put in is left out.
    static void Add(LoginProgressType step);

    // Works through the queue and calls back at its end. A refusal of the server ends the run with a toast instead; the
    // next run begins with the step that failed.
    static void OnLogin(Callback callback);
    // Ends the run without calling back; the next one begins with the step that was under way.
    static void StopProgress();
    // Whether a run has been asked for.
    static bool IsClickedLogin() { return instance && instance->isClickedLogin; }
    // Whether that run has emptied its queue and filled its bar.
    static bool IsFinished();
    // Takes the next step off the queue and gives its type.
    static LoginProgressType GetLoginProgressType();
    // Steps that wait for an answer are sent anew.
    static void Reset();
    // Brings the entry buttons back.
    static void ShowButtons();
    // The progress bar in place of the entry buttons, or the other way round.
    void DisplayProgressView(bool show);

    // ---- Single steps. Whoever gives a callback hears how it went, at once when it was done before.
    static void DeviceActive(Callback callback = {}) { Start(LoginProgressType::Activation, std::move(callback)); }
    static void UserRegisterOrLogin(Callback callback = {}) { Start(LoginProgressType::Register, std::move(callback)); }
    static void GetResources(Callback callback = {}) { Start(LoginProgressType::GetResources, std::move(callback)); }
    static void GetHeroUser(Callback callback = {}) { Start(LoginProgressType::GetHeroUser, std::move(callback)); }
    static void GetHeroEquipments(Callback callback = {}) {
        Start(LoginProgressType::GetHeroEquipment, std::move(callback));
    }
    static void GetHeroLevelLists(Callback callback = {}) {
        Start(LoginProgressType::GetHeroLevelLists, std::move(callback));
    }
    static void GetADCode(Callback callback = {}) { Start(LoginProgressType::GetAdCode, std::move(callback)); }

    // Queues the steps that every start needs.
    void Created() override;
    // Lets the bar grow towards the share of steps that are done.
    void Frame() override;

    Ref<Object> btnObjs, progressObjs;
    Ref<Slider> sl_progress;
    bool isShowProgress = false, isClickedLogin = false, isLoginProgressRunning = false;
    float queueProgressNum = 0;
    StepQueue queueProgress;
    Callback callback;

    FIELDS(btnObjs, progressObjs, sl_progress, isShowProgress)

private:
    // Begins a single step unless it is done.
    static void Start(LoginProgressType step, Callback callback);
    // Puts the first steps that are not done, or not done any more, back at the queue's head.
    void Refill();
    // The run: polls the steps until all are done or the server refuses.
    Routine Progress();
    // Calls back, or after a refusal brings the buttons back.
    void End();
};

}  // namespace Orvane::Game::Lumbrell
