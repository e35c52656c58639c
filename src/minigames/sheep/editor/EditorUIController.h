// The editor's screen: its buttons, and the panels of the selected layer and the selected card.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"
#include "minigames/sheep/BlockCardType.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class EditorUIController : public SceneSingleton<EditorUIController> {
public:
    void FirstFrame() override;
    // Shows the tray, and hides the stamp, only during a try-out.
    void LateFrame() override;

    // Shows or hides the layer panel; it takes the place of the other one.
    static void SetEditLayerButtons(bool shown);
    // Shows or hides the place panel, which shows with all its toggles off.
    static void SetEditPlaceButtons(bool shown);
    static bool EditPlaceButtons() { return instance && instance->editPlaceButtons->IsActiveSelf(); }
    // Hides both panels.
    static void HideButtons();
    // Writes the title.
    static void SetEditorLayerInfo(const std::string &text);
    // Shows a picture as that of the selected card.
    static void SetSelectedCardSprite(const std::string &picture);
    // Puts an object under the screen's holder, or destroys all that stand there.
    static void SetPanent(const Ref<Object> &holder);
    static void CleanPanent();

    // Opens the parameter dialog.
    void OnEditMode();
    // Tries the board out with an empty tray.
    void OnPlayMode();
    // Goes back to editing.
    void OnSoltContainerHide();
    // Uploads the board.
    void OnEditSave();
    // Has nothing to tell.
    void OnHint();
    // Logs which cells of the shipped test picture have ink.
    void OnPictureParsing();

    // ---- The place panel: nudges what the toggles say, puts and deletes the card
    void OnDirection(BlockCardDirection direction);
    void OnDirectionFixed() { OnDirection(BlockCardDirection::Fixed); }
    void OnDirectionUpper() { OnDirection(BlockCardDirection::Upper); }
    void OnDirectionLower() { OnDirection(BlockCardDirection::Lower); }
    void OnDirectionLeft() { OnDirection(BlockCardDirection::Left); }
    void OnDirectionRight() { OnDirection(BlockCardDirection::Right); }
    void OnAddCard();
    void OnDeleteCard();

    // ---- The layer panel: moves the layer home, shades the covered cards anew
    void OnEditLayer();
    void OnResetLayer();

    Ref<Text> tx_editorLayer;
    Ref<Image> im_icon;
    Ref<Toggle> tg_allX, tg_allY, tg_allLayer;
    Ref<Object> tf_main, editLayerButtons, editPlaceButtons, slotContainerObjs, stamp;
    // The line that says what to do, while editing and during a try-out.
    std::string editInfo, playInfo;
    // Those of the picture that was checked last.
    std::vector<Colour> pixels;

    FIELDS(tx_editorLayer, im_icon, tg_allX, tg_allY, tg_allLayer, tf_main, editLayerButtons, editPlaceButtons,
           slotContainerObjs, stamp, editInfo, playInfo)
    METHODS(OnEditMode, OnPlayMode, OnSoltContainerHide, OnEditSave, OnHint, OnPictureParsing, OnDirectionFixed,
            OnDirectionUpper, OnDirectionLower, OnDirectionLeft, OnDirectionRight, OnAddCard, OnDeleteCard, OnEditLayer,
            OnResetLayer)
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
