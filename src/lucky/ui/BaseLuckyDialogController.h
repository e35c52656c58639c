// The one life cycle of the mode's dialogs: made at first need, shown under "Canvas/Pops", destroyed when they close.
#pragma once

#include <string_view>

#include "engine/animator.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Lucky {

// Showing pauses the run and closing resumes it, whatever other dialogs are open; only a sheet of details holds it.
class BaseLuckyDialogController : public Component {
public:
    // Opens it above the other dialogs.
    virtual void Show();
    // Closes and destroys it.
    virtual void OnClose();
    // Fires a trigger of its clips, which run on unscaled time.
    virtual void PlayAnimator(std::string_view trigger, float speed);
    // Whether any dialog is open.
    static bool IsDialogShowed();
    // Pauses the run. Neither this nor the next changes one that has ended.
    static void PauseRun();
    // Lets it go on, unless a sheet of details is open.
    static void ResumeRun();

    Ref<Animator> animator;

    FIELDS(animator)
    METHODS(OnClose)

protected:
    // Opens it once no other dialog is open.
    void WaittingForShow();
};

// The dialog of a class, made from T::Template.
template <class T> class LuckyDialog : public BaseLuckyDialogController {
public:
    // The open one, or a new one that is not shown yet.
    static Ref<T> Get() {
        if (!instance) instance = Make<T>(T::Template);
        return instance;
    }
    // The dialog if there is one; never makes it.
    static Ref<T> Current() { return instance; }
    // Closes the dialog if there is one.
    static void Close() {
        if (instance) instance->OnClose();
    }

private:
    static inline Ref<T> instance;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
