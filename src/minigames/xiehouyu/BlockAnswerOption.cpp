/*
 * Follows an offered character from display to being taken: a tap passes the option to
 * UIController::Push, which may refuse it, and a blank that gives the character back makes the
 * option Normal again.
 */
#include "minigames/xiehouyu/BlockAnswerOption.h"

#include "foundation/ui/AudioController.h"
#include "minigames/xiehouyu/UIController.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

COMPONENT_NAMED(BlockAnswerOption, "Xiehouyu.BlockAnswerOption");

void BlockAnswerOption::Display(const std::string &text) {
    SetTextValue(text);
    SetActive(!text.empty());
    SetStatus(text.empty() ? BlockStatus::Empty : BlockStatus::Normal);
}

void BlockAnswerOption::SetStatus(BlockStatus value) {
    status = value;
    if (value == BlockStatus::Normal) {
        tf_root->SetActive(true);
        Jump();
    }
    // Selected hides the character but keeps its text, because BlockAnswerView::Display reads it
    // when the flight lands.
    if (value == BlockStatus::Selected || value == BlockStatus::OutofUse) tf_root->SetActive(false);
    if (value == BlockStatus::OutofUse) SetTextValue("");
}

void BlockAnswerOption::OnClick() {
    if (status == BlockStatus::OutofUse || status == BlockStatus::Selected) return;
    AudioController::PlayButton();
    Jump();
    UIController::Push(this);
}

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
