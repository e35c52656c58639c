// One cell of a layer, with or without a card, on the board and in the editor.
#pragma once

#include <vector>

#include "minigames/sheep/BaseBlock.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class BlockCard : public BaseBlock {
public:
    // In the tray it slides to its slot.
    void Frame() override;

    // Sets the cell up from its code and lets its card pop in; false for an empty cell, which stays unseen.
    bool Display(int number, const std::string &placeValue, const std::string &layerName, int sorting);
    // The code of the card as it lies now.
    std::string CardPlaceValues() override;
    // Shifts the card; a whole code also empties the cell or draws a new face.
    void SetCardPlaceValues(const std::string &code) override;
    // Nudges the card by a tenth of a cell.
    void OnCardPlaceType(BlockCardDirection direction);
    // Draws the card in another sorting layer, or at another order.
    void SetLayer(const std::string &layerName);
    void SetSorting(int sorting);

    // A tap: a free card goes to the tray; in edit mode any card is selected.
    void OnClick();
    // Forgets a card that lay on this one, and is free when that was the last.
    void RemoveAboveCard(const Ref<BlockCard> &aboveCard);
    // Its cell and its place, for the covering rule.
    CardSpot Spot() const { return {x, y, localPos.xy() + placement.Shift()}; }
    // Its place among its parent's children.
    int Id() const { return object->SiblingIndex(); }

    // The cards under it, and those on it.
    std::vector<Ref<BlockCard>> coverCardList, aboveCardList;
    // Tenths of a second before it pops in.
    int displayIndex = 0;

    MORE_FIELDS(BaseBlock, displayIndex)

private:
    // Puts all its sprites into its sorting layer, in their order, and hides the highlight.
    void SetLayer();
    // Moves a tenth of the way to the slot of its child number.
    void FindSeat();
    // Goes to the tray and frees what lay under it.
    void LeaveBoard();
};

using BlockCards = std::vector<Ref<BlockCard>>;

// Those of these cells that hold a card.
BlockCards WithoutEmpty(const BlockCards &cells);
// Works out which cards cover which, and shades the covered ones. The cells are in the order in which they were made.
void MaskCovered(const BlockCards &cells);

}  // namespace Orvane::Game::Lumbrell::DidodIv
