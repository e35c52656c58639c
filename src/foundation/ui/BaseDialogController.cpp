/*
 * Opens, lists and closes dialogs, and makes dialogs and screen parts from templates when none is
 * alive. Show enters a dialog in a shared list, pauses the game and freezes the touch camera;
 * OnClose takes all of that back. IsDialogShowed and OnExitDialog work from this list, whose
 * references can outlive their dialogs and are therefore tested. List cells and screen controllers
 * never enter it.
 */
#include "foundation/ui/BaseDialogController.h"

#include <algorithm>

#include "foundation/ui/CameraController.h"
#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(BaseDialogController);
COMPONENT(BaseItemView);
COMPONENT(BaseController);

namespace {

// Open dialogs in the order in which they were shown.
std::vector<Ref<BaseDialogController>> open;

// Destroys the first children, so many at most.
void DestroyFirst(const Ref<Object> &container, int most) {
    // Takes child 0 each time, which relies on Destroy removing it from the container at once so
    // that the next one moves up. A null container is left alone.
    for (int i = 0; container && i < most && container->ChildCount() > 0; ++i) Destroy(container->Child(0));
}

}  // namespace

Ref<BaseDialogController> BaseDialogController::InitBaseToSence(const Ref<BaseDialogController> &instance,
                                                                std::string_view path) {
    if (instance) return instance;
    const Ref<Object> made = GetObj(path);
    return made ? made->Get<BaseDialogController>() : Ref<BaseDialogController>();
}

Ref<BaseDialogController> BaseDialogController::InitBase(const Ref<BaseDialogController> &instance,
                                                         std::string_view path) {
    if (instance) return instance;
    const Ref<Object> made = Instantiate(path, Find("Canvas"));
    return made ? made->Get<BaseDialogController>() : Ref<BaseDialogController>();
}

void BaseDialogController::FirstFrame() {
    if (animator) animator->unscaled = true;
}

void BaseDialogController::Show() {
    object->SetActive(true);
    PauseGame();
    // A dialog that is shown again while open keeps its one entry and its place in the order.
    if (std::find(open.begin(), open.end(), Ref(this)) == open.end()) open.push_back(this);
    CameraController::OnDragingStart();
    PlayAnimator("show", 1);
}

void BaseDialogController::OnClose() {
    ResumeGame();
    // Drops references to destroyed dialogs along with this one.
    std::erase_if(open, [this](const Ref<BaseDialogController> &dialog) { return !dialog || dialog == this; });
    // The touch camera stays frozen for another quarter of a second after the dialog is gone.
    CameraController::OnDragEnd(0.25f);
    object->SetActive(false);
}

void BaseDialogController::PauseGame() { CourtStatus::Set(GameStatus::Pause); }

void BaseDialogController::ResumeGame() { CourtStatus::Set(GameStatus::Playing); }

void BaseDialogController::PlayAnimator(std::string_view trigger, float speed) {
    if (!animator) animator = Get<Animator>();
    if (!animator) return;
    // Repeats what FirstFrame does, because the animator may have been found only just now, or the
    // dialog may be shown before its first frame.
    animator->unscaled = true;
    animator->Fire(trigger);
    animator->speed = speed;
}

bool BaseDialogController::IsDialogShowed() {
    // Those that were open when their scene ended are still listed, before the dialogs of the new one.
    std::erase_if(open, [](const Ref<BaseDialogController> &dialog) { return !dialog; });
    return !open.empty();
}

bool BaseDialogController::OnExitDialog() {
    if (open.empty()) return false;
    // Walks a copy, because each OnClose erases from the list and would invalidate the loop's
    // iterators. A dialog can also die while others close, hence the test inside the loop.
    const std::vector<Ref<BaseDialogController>> all = open;
    for (const Ref<BaseDialogController> &dialog : all)
        if (dialog) dialog->OnClose();
    return true;
}

void BaseDialogController::DestoryChilds(const Ref<Object> &container) {
    constexpr int Most = 258;
    DestroyFirst(container, Most);
}

void BaseItemView::FirstFrame() {
    if (animator) animator->unscaled = true;
}

void BaseItemView::PlayAnimator(std::string_view trigger, float speed) {
    // Unlike a dialog, a cell does not look for an animator on its object; without an assigned one
    // nothing happens.
    if (!animator) return;
    animator->speed = speed;
    animator->Fire(trigger);
}

Ref<BaseController> BaseController::InitBase(const Ref<BaseController> &instance, std::string_view path) {
    if (instance) return instance;
    const Ref<Object> made = GetObj(path);
    return made ? made->Get<BaseController>() : Ref<BaseController>();
}

void BaseController::DestoryChilds(const Ref<Object> &container) {
    // The count is taken before the first child goes, and a null container gives 0 instead of
    // being asked.
    DestroyFirst(container, container ? container->ChildCount() : 0);
}

}  // namespace Orvane::Game::Lumbrell
