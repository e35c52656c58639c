/*
 * Holds one place of the answer through reserving, landing and giving back. The blank remembers
 * the option that filled it, so that a tap can show that option again. PlaceHolder with an empty
 * label means a character on its way, with a full one a character that has landed.
 */
#include "minigames/xiehouyu/BlockAnswerView.h"

#include "minigames/frame/PieceLook.h"
#include "minigames/xiehouyu/UIController.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

COMPONENT_NAMED(BlockAnswerView, "Xiehouyu.BlockAnswerView");

void BlockAnswerView::Display(const Ref<BlockAnswerOption> &option) {
    answerOption = option;
    Display(option->TextValue());
}

void BlockAnswerView::SetStatus(BlockStatus value) {
    constexpr Colour Red{1, 0, 0, 1};
    switch (value) {
    case BlockStatus::Normal:
        SetActive(true);
        tf_root->SetActive(true);
        im_icon->colour = defaultColor;
        break;
    case BlockStatus::Selected:
        tf_root->SetActive(false);
        Jump();
        break;
    case BlockStatus::Failed:
        // Leaving early keeps the status OutofUse, so a failed answer does not bring unused blanks
        // into play.
        if (status == BlockStatus::OutofUse) return;
        im_icon->colour = Red;
        Jump();
        break;
    case BlockStatus::OutofUse:
        SetActive(false);
        tf_root->SetActive(false);
        SetTextValue("");
        break;
    default: break;
    }
    status = value;
}

bool BlockAnswerView::IsFree() const {
    return status != BlockStatus::OutofUse && status != BlockStatus::PlaceHolder && TextValue().empty();
}

void BlockAnswerView::OnClick() {
    Jump();
    if (IsAwaiting() || UIController::IsWinLanding()) return;
    if (answerOption) answerOption->SetStatus(BlockStatus::Normal);
    answerOption = {};
    // The label must still be full here: a landed PlaceHolder with an empty one would count as
    // awaiting, be skipped by the reset and stay reserved.
    UIController::ResetAnswerView();
    SetTextValue("");
}

void BlockAnswerView::OnStart() { Puzzles::PlayDust(Camera::CanvasToWorld(Position())); }

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
