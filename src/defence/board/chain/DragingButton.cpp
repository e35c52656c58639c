/*
 * Turns presses, drags and clicks on a character button into offers to the current board mode. A
 * finished drag and a plain click both go to `OnSelected`, with the action type telling the mode
 * how to find the cell. Dealing a character through `BindIdiom` or `BindWord` also clears the
 * marks left from the last deal. In the emoji fight a press still sounds, but dragging and
 * clicking have no effect.
 */
#include "defence/board/chain/DragingButton.h"

#include "defence/board/BoardMode.h"
#include "engine/format.h"
#include "foundation/ui/AudioController.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(DragingButton, "Defence.DragingButton");

namespace {

// The emoji fight only shows the buttons.
bool IsForShow() { return AppConstant::gameType == GameSceneType::EmojiFightting; }

}  // namespace

void DragingButton::BindIdiom(const IdiomData &data) {
    idiomData = data;
    idiom_id = data.id;
    idiom_index = data.index;
    // Joins the group letter and the slot, so slot 2 of a candidate in group \"A\" is labelled
    // \"A2\".
    tipValue->text = Format("{0}{1}", data.types, data.index);
    BindWord(data.word);
}

void DragingButton::BindWord(const std::string &word) {
    SetNewWord(word);
    SetActive(true);
    hintViewObj->SetActive(false);
    ring->SetActive(false);
    isShowHintView = false;
}

void DragingButton::SetNewWord(const std::string &word) {
    if (word.empty()) return SetActive(false);
    character->text = word;
    characterText = word;
    OnUnSelected();
}

void DragingButton::OnShowHintView() {
    SetActive(true);
    ShowTipView();
    ring->SetActive(false);
    isShowHintView = true;
}

void DragingButton::ShowTipMaskView() {
    tipObj->SetActive(true);
    tipValue->text.clear();
}

void DragingButton::Beckon(Colour colour) {
    ring->colour = colour;
    ring->SetActive(true);
}

void DragingButton::PointerPressed(const Pointer &pointer) {
    AudioController::PlayButton();
    Draggable::PointerPressed(pointer);
}

void DragingButton::Dragged(const Pointer &pointer) {
    if (!IsForShow()) Draggable::Dragged(pointer);
}

void DragingButton::DragEnded(const Pointer &pointer) {
    if (!isDraging) return;
    Draggable::DragEnded(pointer);
    // The mode finds the cell from where the button is now, so nothing may move it back before
    // this call.
    BoardMode::Current().OnSelected(this, CharacterActionType::Draging);
}

void DragingButton::OnButtonClick() {
    // The button follows the finger, so every drag ends with a click on it.
    if (!isDraging && !IsForShow()) BoardMode::Current().OnSelected(this, CharacterActionType::Click);
}

}  // namespace Orvane::Game::Lumbrell
