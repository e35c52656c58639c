// Messages that wait for each other.
#pragma once

#include <deque>
#include <string>

#include "engine/animator.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// Stands in the scene and shows one message after the other, each for its own time. Who waited for more than 2 seconds
// is left out.
class ToastEx : public SceneSingleton<ToastEx> {
public:
    // Queues a message for so many seconds.
    static void Show(const std::string &msg, float duration);
    // Lets the message go out.
    void Hide();
    // Ends that, and shows the next.
    void CompleteHiding();
    // Whether a message is up.
    bool IsShowing() const { return isShowing; }

    Ref<Rect> backgroundTransform;
    Ref<Text> messageTransform;
    Ref<Animator> animator;

    FIELDS(backgroundTransform, messageTransform, animator)

private:
    struct AToast {
        std::string msg;
        float duration;
        double requestTime;
    };
    // Shows the next message that has not waited too long.
    void ShowOldestToast();
    // Shows one.
    void ShowToast(const AToast &toast);
    // Switches the bubble on or off.
    void SetChildren(bool active);

    std::deque<AToast> queue;
    bool isShowing = false;
};

}  // namespace Orvane::Game::Lumbrell
