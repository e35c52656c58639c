/*
 * Takes a dialog from being shown to being destroyed, and pauses and resumes the run along the
 * way. The children of "Canvas/Pops" are the record of what is open: Show puts the dialog there,
 * and IsDialogShowed merely counts them. A dialog that waits for its turn must therefore stay
 * outside that node, or it would wait for itself.
 */
#include "lucky/ui/BaseLuckyDialogController.h"

#include "foundation/ui/CameraController.h"
#include "lucky/board/GameController.h"
#include "lucky/ui/sheets/DetailSheet.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

constexpr std::string_view PopsPath = "Canvas/Pops";
constexpr float ReleaseSeconds = 0.25f, PollSeconds = 0.1f;

// Shows a dialog as soon as the screen is free.
Routine ShowWhenFree(Ref<BaseLuckyDialogController> dialog) {
    while (dialog && BaseLuckyDialogController::IsDialogShowed()) co_await PollSeconds;
    // The qualified call skips any override, so a derived Show can start the wait without being
    // entered again from here.
    if (dialog) dialog->BaseLuckyDialogController::Show();
}

}  // namespace

void BaseLuckyDialogController::Show() {
    if (const Ref<Object> pops = Find(PopsPath)) object->SetParent(pops, false);
    object->SetLastSibling();
    SetActive(true);
    PlayAnimator("show", 1);
    PauseRun();
    CameraController::OnDragingStart();
}

void BaseLuckyDialogController::OnClose() {
    ResumeRun();
    CameraController::OnDragEnd(ReleaseSeconds);
    Destroy(object);
}

// The animator is looked up at first use and then kept; a dialog without one simply skips its
// clips.
void BaseLuckyDialogController::PlayAnimator(std::string_view trigger, float speed) {
    if (!animator) animator = Get<Animator>();
    if (!animator) return;
    animator->unscaled = true;
    animator->speed = speed;
    animator->Fire(trigger);
}

bool BaseLuckyDialogController::IsDialogShowed() {
    const Ref<Object> pops = Find(PopsPath);
    return pops && pops->ChildCount() > 0;
}

void BaseLuckyDialogController::PauseRun() {
    if (!GameController::IsOver()) GameController::SetStatus(GameStatus::Pause);
}

void BaseLuckyDialogController::ResumeRun() {
    if (!GameController::IsOver() && !DetailSheet::IsShowed()) GameController::SetStatus(GameStatus::Playing);
}

void BaseLuckyDialogController::WaittingForShow() {
    // The dialog is inactive while it waits, and so cannot own the routine.
    GameController::Get()->Run(ShowWhenFree(this));
}

}  // namespace Orvane::Game::Lumbrell::Lucky
