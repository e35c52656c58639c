/*
 * Shows a card's kind as an interface picture and answers clicks with a wiggle.
 */
#include "minigames/sheep/editor/BlockCardView.h"

#include "minigames/sheep/GameController.h"
#include "minigames/sheep/SheepResController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(BlockCardView, "DidodIv.BlockCardView");

void BlockCardView::SetCardType(BlockCardType value) {
    cardType = value;
    im_icon->picture = SheepResController::GetCardSprite(value);
}

void BlockCardView::Display(BlockCardType blockCardType, float scale) {
    NameAfterCell();
    object->SetLocalScale({scale, scale, scale});
    SetCardType(blockCardType);
}

void BlockCardView::OnClick() {
    // In edit mode covered cards wiggle too; otherwise a card must be free, so the mask is not
    // asked about while editing.
    if (GameController::Status() == GameStatus::EditMode || !IsMasked()) PlayAnim();
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
