/*
 * Shows one word and keeps its look in step with its status. SetStatus changes just the parts that
 * a status concerns and leaves the others, so the look also depends on the status before.
 */
#include "defence/ui/views/BlockWordView.h"

#include "engine/tween.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BlockWordView, "Defence.BlockWordView");

void BlockWordView::Display(const std::string &value) { tx_answer->text = value; }

void BlockWordView::PopIn() {
    object->SetLocalScale({0, 0, 0});
    // With index 3 the cell waits 0.3 seconds, then swells to double size and settles within 0.4.
    TweenSequence(this)
        .Pause(0.1f * float(index))
        .Append(Tweens::Scale(object, 2.f, 0.2f).Ease(Ease::InOutQuad))
        .Append(Tweens::Scale(object, 1.f, 0.2f).Ease(Ease::InOutQuad));
}

void BlockWordView::SetStatus(BlockStatus value) {
    using enum BlockStatus;
    if (value == Failed && status == OutofUse) return;
    // PlaceHolder, Empty and Successed match nothing below, so they are stored without a change of
    // look.
    status = value;
    if (value == Normal || value == OutofUse) SetActive(value == Normal);
    if (value == Normal || value == OutofUse || value == Selected) tf_root->SetActive(value == Normal);
    // Takes back the red of an earlier failure.
    if (value == Normal) im_icon->colour = defaultColor;
    if (value == Failed) im_icon->colour = {1, 0, 0, 1};
    if (value == Selected || value == Failed) PlayAnimator("scale", 2);
    if (value == OutofUse) Display("");
}

void BlockWordView::OnStart() {
    const Ref<Particles> dust = ResourcesController::GetDustDirtyEffect();
    dust->SetPosition(Camera::CanvasToWorld(Position()));
    dust->Play();
}

void BlockWordView::OnClick() {
    PlayAnimator("scale", 2);
    Toast::Show("点击了:" + TextValue(), 2);
}

}  // namespace Orvane::Game::Lumbrell::Defence
