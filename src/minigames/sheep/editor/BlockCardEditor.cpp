/*
 * Sets up the stamp's drawing order, and shows it as a block with a cell, a kind and a place code.
 */
#include "minigames/sheep/editor/BlockCardEditor.h"

#include "minigames/frame/PieceLook.h"
#include "minigames/sheep/CardLayer.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(BlockCardEditor, "DidodIv.BlockCardEditor");

void BlockCardEditor::Created() {
    // One above the tray's layer 15, so the stamp stays visible over the tray's cards too.
    constexpr int AboveTray = 16;
    EditorBlock::Created();
    for (const Ref<Drawable> &part : object->GetAllBelow<Drawable>()) part->sorting = SortingLayerOf(AboveTray);
}

void BlockCardEditor::Display(BlockCardType blockCardType, const std::string &placeValue, int number,
                              const std::string &layerName, int sorting) {
    TakeCell(number, layerName, sorting);
    Puzzles::PopIn(object, number);
    SetCardType(blockCardType);
    SetCardPlaceValue(placeValue);
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
