// The editor's dialog: it makes, adds, folds and unfolds layers, and chooses the level to save as.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class GameEditorParamController : public Dialog<GameEditorParamController> {
public:
    static constexpr std::string_view Template = "GameEditorParamController";
    // The most rows, and the most columns, of a layer.
    static constexpr int LargestSize = 30;

    // Offers every level there is, and one more.
    void Created() override;
    using BaseDialogController::Show;
    // Opens with the current level's number and the sound of an outcome.
    void Show(bool success);
    // The level that the chooser shows; 1 before the dialog was opened.
    static int ChosenLevel() { return instance ? instance->dd_lv->value + 1 : 1; }

    // Makes a new map from the inputs.
    void OnCreate();
    // Adds a layer of cards, or of empty cells.
    void OnCreateLayer();
    void OnCreateEmptyLayer();
    // Sets the layers side by side, or on each other.
    void OnUnfoldLayer();
    void OnFoldLayer();
    // Moves the player on by a level and plays it.
    void OnNext();

    Ref<DropDown> dd_layer, dd_lv;
    Ref<InputField> if_rowNum, if_columnNum;
    Ref<Text> tx_lv;
    bool isSuccess = false;

    MORE_FIELDS(BaseDialogController, dd_layer, dd_lv, if_rowNum, if_columnNum, tx_lv, isSuccess)
    MORE_METHODS(BaseDialogController, OnCreate, OnCreateLayer, OnCreateEmptyLayer, OnUnfoldLayer, OnFoldLayer, OnNext)

private:
    // Goes back to editing and arranges the layers; it stays open when there are none.
    void Arrange(bool (*arrange)());
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
