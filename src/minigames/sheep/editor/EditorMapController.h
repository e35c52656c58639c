// The editor's map: its layers, what is selected, and every change to the cells.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "minigames/sheep/editor/BlockCardButton.h"
#include "minigames/sheep/editor/EditorBlockCardContainer.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class EditorMapController : public SceneSingleton<EditorMapController> {
public:
    // Replaces the map by so many layers full of cards.
    static void OnCreate(int layerNum, int rowNum, int columnNum);
    // Adds a layer of the same size on top.
    static void OnCreateOneLayer(bool isEmptyCard);

    // Sets the layers side by side and goes on editing; false when there is none.
    static bool OnEdit();
    // Lays them on each other; false when there is none.
    static bool OnFoldLayer();
    // Folds them and hides the empty cells, for a try-out.
    static void OnPlayMode();
    // Unfolds them and shows all cells again.
    static void OnEditMode();

    // Selects a layer, or a card, and shows its panel.
    static void OnSelectedLayer(const Ref<EditorBlockCardContainer> &cardContainer);
    static void OnSelectedCard(const Ref<BlockCard> &card);
    // Only note what was picked.
    static void OnSelectedBlockCard(const Ref<BlockCard> &blockCard) { instance->selectedBlockCard = blockCard; }
    static void OnSelectedLayerButton(const Ref<BlockCardButton> &button) { instance->selectedLayerButton = button; }
    // The object of the selected layer, or nothing.
    static Ref<Object> SelectedContainerTransform();

    // Moves the selected layer back to its unfolded place.
    static void OnEditLayer();
    // Shades the covered cards anew, if a layer is selected.
    static void OnResetLayer();
    // Nudges the selected card, or its whole column or row, in its own layer or in all.
    static void OnResetPlaceType(BlockCardDirection direction, bool isAllX, bool isAllY, bool isAllLayer);
    // Puts a card into the selected cell, or empties it.
    static void OnAddCard();
    static void OnDeleteCard();
    // Puts a card into the selected layer's cell that is nearest to the stamp; false when that is far or not empty.
    static bool CheckIsEmptyCard(const Ref<BaseBlock> &editorButton);
    // Works out anew which cards cover which.
    static void CheckCardMasked() { MaskCovered(instance->blockCards); }

    // Puts a cell into the list, or takes out a card that has gone to the tray.
    static void Add(const Ref<BlockCard> &card);
    static void Remove(const Ref<BlockCard> &card);
    // The layout text of all layers.
    static std::string MapText();
    // Logs that text and uploads it as the level that the parameter dialog shows.
    static void GetMapData();

    int layerNum = 0, rowNum = 0, columnNum = 0;
    std::vector<Ref<EditorBlockCardContainer>> cardContainers;
    // In the order in which they were made, empty cells too.
    BlockCards blockCards;
    Ref<EditorBlockCardContainer> selectedContainer;
    Ref<BlockCard> selectedCard, selectedBlockCard;
    Ref<BlockCardButton> selectedLayerButton;

private:
    // The selected card; without one a toast says so.
    static Ref<BlockCard> NeedCard();
    // Makes one more layer.
    void AddLayer(bool isEmptyCard);
    // Sets the layers side by side.
    void Unfold();
    // Lets the camera show so many places for layers, from the one with this number on, and the tray.
    static void ShowPlaces(int first, int count);
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
