/*
 * Keeps the edited map as two lists, the layers from the bottom up and the cells of all layers
 * together, and applies the editor's commands to them. Picking stores a selected layer or card,
 * and the later button commands work on that selection. Changes to cells from the panel end by
 * working out the covering anew across all layers. For a try-out the layers are folded onto each
 * other, and for editing they are set side by side, with the camera following. Saving joins the
 * text of each layer and uploads it.
 */
#include "minigames/sheep/editor/EditorMapController.h"

#include <algorithm>

#include "engine/format.h"
#include "engine/log.h"
#include "minigames/sheep/GameController.h"
#include "minigames/sheep/MapController.h"
#include "minigames/sheep/SheepLevelHelper.h"
#include "minigames/sheep/SheepResController.h"
#include "minigames/sheep/SlotContainerController.h"
#include "minigames/sheep/UIController.h"
#include "minigames/sheep/editor/EditorUIController.h"
#include "minigames/sheep/editor/GameEditorParamController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(EditorMapController, "DidodIv.EditorMapController");

// The size is stored first because AddLayer reads it, and the lists are emptied before layers are
// added so that numbering starts at 1 again. A card of the old map that is removed later is no
// longer listed, so Remove leaves the new layers alone.
void EditorMapController::OnCreate(int layerNum, int rowNum, int columnNum) {
    instance->layerNum = layerNum;
    instance->rowNum = rowNum;
    instance->columnNum = columnNum;
    GameController::OnEditMode();
    UIController::CleanPanent();
    MapController::ResetSortingOrder();
    instance->blockCards.clear();
    instance->cardContainers.clear();
    // A card that lies in the tray outlives its layer.
    instance->selectedCard = {};
    for (int layer = 0; layer < layerNum; ++layer) instance->AddLayer(false);
    instance->Unfold();
}

void EditorMapController::OnCreateOneLayer(bool isEmptyCard) {
    GameController::OnEditMode();
    instance->AddLayer(isEmptyCard);
    const int last = int(instance->cardContainers.size());
    // Shows the new layer with the one before it: with 4 layers places 3 and 4, with a single
    // layer just place 1.
    ShowPlaces(std::max(last - 1, 1), std::min(last, 2));
}

void EditorMapController::AddLayer(bool isEmptyCard) {
    const Ref<EditorBlockCardContainer> layer = SheepResController::GetEditBlockContainer();
    // The layer is in the list before its number is taken, so its number is its index plus one.
    // Remove relies on this to find a card's layer.
    cardContainers.push_back(layer);
    layer->Display(int(cardContainers.size()), rowNum, columnNum, isEmptyCard);
}

bool EditorMapController::OnEdit() {
    if (instance->cardContainers.empty()) return false;
    GameController::SetStatus(GameStatus::EditMode);
    instance->Unfold();
    return true;
}

void EditorMapController::Unfold() {
    // With more in view the cards are too small to drag; the camera pans to the others.
    constexpr int MostInView = 2;
    for (const Ref<EditorBlockCardContainer> &layer : cardContainers) layer->Position();
    ShowPlaces(1, std::clamp(int(cardContainers.size()), 1, MostInView));
}

// Places count from 1, and place 1 is centred on the origin. With first 3 and count 2 the left
// edge moves by 2 widths and the right edge by 3, which spans places 3 and 4. The width is taken
// before the edges move, and all layers share one size, so one width fits every place.
void EditorMapController::ShowPlaces(int first, int count) {
    constexpr float TabHeight = 1, Margin = 0.2f;
    Area shown = EditorBlockCardContainer::RoomFor(instance->rowNum, instance->columnNum);
    const float width = shown.Width();
    shown.left += float(first - 1) * width - Margin;
    shown.right += float(first + count - 2) * width + Margin;
    shown.top += TabHeight;
    SlotContainerController::ShowUnder(shown);
}

bool EditorMapController::OnFoldLayer() {
    if (!instance || instance->cardContainers.empty()) return false;
    // Local zero puts every layer on the place of layer 1, so one place in view is enough.
    for (const Ref<EditorBlockCardContainer> &layer : instance->cardContainers) layer->object->SetLocalPosition({});
    ShowPlaces(1, 1);
    return true;
}

void EditorMapController::OnPlayMode() {
    OnFoldLayer();
    // Making layers and stamping work out no covering, and a try-out without it would not be the game.
    CheckCardMasked();
    for (const Ref<BlockCard> &cell : instance->blockCards) cell->OnPlayMode();
}

void EditorMapController::OnEditMode() {
    instance->Unfold();
    for (const Ref<BlockCard> &cell : instance->blockCards) cell->OnEditMode();
}

void EditorMapController::OnSelectedLayer(const Ref<EditorBlockCardContainer> &cardContainer) {
    instance->selectedContainer = cardContainer;
    // Opening this panel closes the card's, and the other way round in OnSelectedCard, where the
    // toggles also go off. A nudge of a whole line is thus chosen anew for each card.
    EditorUIController::SetEditLayerButtons(true);
    EditorUIController::SetEditorLayerInfo(Format("编辑{0}", cardContainer->layerInfo));
}

void EditorMapController::OnSelectedCard(const Ref<BlockCard> &card) {
    instance->selectedCard = card;
    if (card) EditorUIController::SetSelectedCardSprite(card->sr_icon->picture);
    EditorUIController::SetEditPlaceButtons(true);
}

Ref<Object> EditorMapController::SelectedContainerTransform() {
    return instance && instance->selectedContainer ? instance->selectedContainer->object : nullptr;
}

void EditorMapController::OnEditLayer() {
    if (instance->selectedContainer) instance->selectedContainer->OnEditLayer();
}

void EditorMapController::OnResetLayer() {
    if (instance->selectedContainer) instance->selectedContainer->Reset();
}

// Callers must stop on an empty result; the toast has already told the user why.
Ref<BlockCard> EditorMapController::NeedCard() {
    if (instance && instance->selectedCard) return instance->selectedCard;
    Toast::Show("没有选中的卡片！", 2);
    return {};
}

// Without toggles just the selected card moves. isAllX takes the cells with its x, a column, and
// isAllY those with its y, a row; for a card at x 2, y 3 both together move column 2 and row 3.
// The selected card is part of its own line, so the loop moves it, and just once.
void EditorMapController::OnResetPlaceType(BlockCardDirection direction, bool isAllX, bool isAllY, bool isAllLayer) {
    constexpr int LastOfAllLayers = 16;
    const Ref<BlockCard> selected = NeedCard();
    if (!selected) return;
    if (!isAllX && !isAllY && !isAllLayer) selected->OnCardPlaceType(direction);
    for (const Ref<BlockCard> &cell : instance->blockCards) {
        const bool inLine = (isAllX && cell->x == selected->x) || (isAllY && cell->y == selected->y);
        // With isAllLayer the line runs through layers up to number 16; those above stay as they
        // are.
        const bool inLayer =
            isAllLayer ? cell->layerIndex <= LastOfAllLayers : cell->layerIndex == selected->layerIndex;
        if (inLine && inLayer) cell->OnCardPlaceType(direction);
    }
    CheckCardMasked();
}

void EditorMapController::OnAddCard() {
    const Ref<BlockCard> selected = NeedCard();
    if (!selected) return;
    selected->SetCardType(BlockCardType::Card1);
    CheckCardMasked();
}

void EditorMapController::OnDeleteCard() {
    const Ref<BlockCard> selected = NeedCard();
    if (!selected) return;
    selected->SetCardPlaceValues("");
    // With the selection dropped, the next command for a card shows the toast until another is
    // picked.
    instance->selectedCard = {};
    CheckCardMasked();
}

// Reach is also the first shortest distance, and the comparison is strict, so a cell exactly 1
// away is not taken. Of cells at 0.8 and 0.3 the one at 0.3 wins.
bool EditorMapController::CheckIsEmptyCard(const Ref<BaseBlock> &editorButton) {
    constexpr float Reach = 1;
    if (!instance->selectedContainer) return false;
    Ref<BlockCard> nearest;
    float shortest = Reach;
    for (const Ref<BlockCard> &cell : instance->blockCards) {
        const float distance = Distance(cell->Position(), editorButton->Position());
        if (cell->layerIndex != instance->selectedContainer->layerIndex || distance >= shortest) continue;
        nearest = cell;
        shortest = distance;
    }
    // Emptiness is tested after the nearest cell is found, so a filled nearest cell refuses the
    // stamp even when an empty one lies a little farther off.
    if (!nearest || nearest->cardType != BlockCardType::Empty) return false;
    nearest->SetCardType(BlockCardType::Editor);
    return true;
}

void EditorMapController::Add(const Ref<BlockCard> &card) {
    if (card) instance->blockCards.push_back(card);
}

void EditorMapController::Remove(const Ref<BlockCard> &card) {
    // A card that was not in the list changes nothing. For one that was, its layer notes the code
    // now, so that saving still finds it after the card has gone.
    if (!instance || !card || std::erase(instance->blockCards, card) == 0) return;
    instance->cardContainers.at(size_t(card->layerIndex - 1))->KeepCode(card);
}

std::string EditorMapController::MapText() {
    std::vector<std::string> pieces;
    // The pieces are joined in list order, so the lowest layer comes first in the text.
    for (const Ref<EditorBlockCardContainer> &layer : instance->cardContainers) pieces.push_back(layer->GetCardsData());
    return JoinLayers(pieces);
}

void EditorMapController::GetMapData() {
    const std::string text = MapText();
    Log::Info(text);
    SheepLevelHelper::SubmitSheepEditorData(text, GameEditorParamController::ChosenLevel());
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
