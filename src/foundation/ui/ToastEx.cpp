/*
 * Shows queued messages one at a time: a request joins the queue, and the oldest that is fresh
 * enough is taken when nothing is up. Timers lead from showing to hiding and on to the next
 * message. The showing flag stays set until hiding is complete, so a request made meanwhile just
 * waits.
 */
#include "foundation/ui/ToastEx.h"

#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(ToastEx);

void ToastEx::Show(const std::string &msg, float duration) {
    if (!instance) return;
    instance->queue.push_back({msg, duration, Time::Now()});
    instance->ShowOldestToast();
}

void ToastEx::ShowOldestToast() {
    while (!queue.empty() && !isShowing) {
        const AToast toast = queue.front();
        queue.pop_front();
        // A request from second 10 is still shown at 12, but at 12.5 it is dropped and the loop
        // tries the next.
        if (toast.requestTime >= Time::Now() - 2) ShowToast(toast);
    }
}

void ToastEx::ShowToast(const AToast &toast) {
    // Above dialogs that were made since.
    object->SetLastSibling();
    SetChildren(true);
    messageTransform->text = toast.msg;
    backgroundTransform->SetWidth(messageTransform->PreferredWidth() + 30);
    animator->SetFlag("show", true);
    After(toast.duration, [this] { Hide(); });
    isShowing = true;
}

void ToastEx::Hide() {
    animator->SetFlag("show", false);
    After(0.75f, [this] { CompleteHiding(); });
}

void ToastEx::CompleteHiding() {
    SetChildren(false);
    isShowing = false;
    ShowOldestToast();
}

void ToastEx::SetChildren(bool active) {
    for (int i = 0; i < object->ChildCount(); ++i) object->Child(i)->SetActive(active);
}

}  // namespace Orvane::Game::Lumbrell
