/*
 * Takes a card from its cell to the tray. Display sets it up from a placement code, MaskCovered
 * links it with the cards above and below it, and OnClick sends a free card through LeaveBoard,
 * which unlinks it from those beneath. In the tray, Frame lets it slide to its slot.
 */
#include "minigames/sheep/BlockCard.h"

#include <algorithm>

#include "foundation/ui/AudioController.h"
#include "foundation/ui/Toast.h"
#include "minigames/frame/PieceLook.h"
#include "minigames/sheep/GameController.h"
#include "minigames/sheep/MapController.h"
#include "minigames/sheep/SlotContainerController.h"
#include "minigames/sheep/editor/EditorMapController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(BlockCard, "DidodIv.BlockCard");

void BlockCard::Frame() {
    if (status == BlockCardStatus::Inslot) FindSeat();
}

bool BlockCard::Display(int number, const std::string &placeValue, const std::string &layerName, int sorting) {
    TakeCell(number, layerName, sorting);
    SetLayer();
    // An empty cell returns before PopIn and so keeps this zero size.
    object->SetLocalScale({0, 0, 0});
    SetCardPlaceValues(placeValue);
    if (cardType == BlockCardType::Empty) return false;
    Puzzles::PopIn(object, displayIndex);
    return true;
}

std::string BlockCard::CardPlaceValues() {
    placeValues = placement.Code(cardType != BlockCardType::Empty);
    return placeValues;
}

void BlockCard::SetCardPlaceValues(const std::string &code) {
    MoveBy(code);
    const CodeEffect effect = EffectOf(code);
    if (effect == CodeEffect::Empties) SetCardType(BlockCardType::Empty);
    if (effect == CodeEffect::Deals) SetCardType(BlockCardType::CardRandom);
}

void BlockCard::OnCardPlaceType(BlockCardDirection direction) {
    placement.Nudge(direction);
    // The nudged placement is written as a code and read back, so the stored code and the position
    // agree.
    SetCardPlaceValues(CardPlaceValues());
}

void BlockCard::SetLayer(const std::string &layerName) {
    sortingLayerName = layerName;
    SetLayer();
}

void BlockCard::SetSorting(int sorting) {
    sortingIndex = sorting;
    SetLayer();
}

void BlockCard::SetLayer() {
    // With sortingIndex 7 the border gets 7, the background 8, the icon 9, the mask 10 and the
    // highlight 11.
    int order = sortingIndex;
    for (const Ref<Sprite> &sprite : {borderObj->Get<Sprite>(), sr_background, sr_icon, sr_mask, sr_active}) {
        sprite->sorting = sortingLayerName;
        sprite->order = order++;
    }
    SetHighlighted(false);
}

void BlockCard::OnClick() {
    PlayAnim();
    // Moving and Inslot lie above Idle, so a card on its way is not pushed twice.
    if (status > BlockCardStatus::Idle) return;
    // Stands before the mask test, so covered cards can be selected in the editor too.
    if (GameController::Status() == GameStatus::EditMode) return EditorMapController::OnSelectedCard(this);
    if (IsMasked()) return;
    if (Puzzles::IsOver(GameController::Status())) return Toast::Show("gameOver！", 2);
    if (SlotContainerController::IsFull()) return;
    LeaveBoard();
}

void BlockCard::LeaveBoard() {
    AudioController::PlayButton();
    SlotContainerController::Push(this);
    if (GameController::Status() < GameStatus::Idle) EditorMapController::Remove(this);
    else MapController::Remove(this);
    for (const Ref<BlockCard> &covered : coverCardList)
        if (covered) covered->RemoveAboveCard(this);
    // Last, so that the check finds the card gone from the map and the cards beneath it freed.
    SlotContainerController::CheckBoard();
}

void BlockCard::RemoveAboveCard(const Ref<BlockCard> &aboveCard) {
    std::erase(aboveCardList, aboveCard);
    if (aboveCardList.empty()) SetMasked(false);
}

void BlockCard::FindSeat() {
    constexpr float Pull = 0.1f;
    Vec3 place = object->LocalPosition();
    // Covers a tenth of what is left in each frame: a distance of 1 shrinks to 0.9, then to 0.81.
    place.x = Lerp(place.x, SlotContainerController::SlotX(Id()), Pull);
    object->SetLocalPosition(place);
}

BlockCards WithoutEmpty(const BlockCards &cells) {
    BlockCards cards = cells;
    std::erase_if(cards, [](const Ref<BlockCard> &cell) { return !cell || cell->cardType == BlockCardType::Empty; });
    return cards;
}

// Cells later in the list count as higher, so each pair is tested once. With three cards where the
// last two overlap the first, the first gets both in aboveCardList and is shaded.
void MaskCovered(const BlockCards &cells) {
    const BlockCards cards = WithoutEmpty(cells);
    std::vector<CardSpot> spots;
    for (const Ref<BlockCard> &card : cards) {
        card->coverCardList.clear();
        card->aboveCardList.clear();
        spots.push_back(card->Spot());
    }
    for (size_t lower = 0; lower < cards.size(); ++lower) {
        for (size_t upper = lower + 1; upper < cards.size(); ++upper) {
            if (!Overlap(spots[lower], spots[upper])) continue;
            cards[lower]->aboveCardList.push_back(cards[upper]);
            cards[upper]->coverCardList.push_back(cards[lower]);
        }
        cards[lower]->SetMasked(!cards[lower]->aboveCardList.empty());
    }
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
