/*
 * Connects the buttons and panels of the editor's screen to the map, the tray and the game status.
 * The static methods are called by other controllers to show a selection, and do nothing while
 * there is no instance. The button handlers mostly pass their command on to EditorMapController.
 * LateFrame reads the status every frame and sets stamp, tray and info line by it, so a handler
 * that changes the mode need not touch them.
 */
#include "minigames/sheep/editor/EditorUIController.h"

#include "engine/log.h"
#include "minigames/sheep/GameController.h"
#include "minigames/sheep/SlotContainerController.h"
#include "minigames/sheep/UIController.h"
#include "minigames/sheep/editor/EditorMapController.h"
#include "minigames/sheep/editor/GameEditorParamController.h"
#include "minigames/sheep/editor/PictureCheck.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(EditorUIController, "DidodIv.EditorUIController");

void EditorUIController::FirstFrame() { AppConstant::gameType = GameSceneType::DidodIv; }

void EditorUIController::LateFrame() {
    const GameStatus status = GameController::Status();
    const bool editing = status == GameStatus::EditMode;
    if (stamp) stamp->SetActive(editing);
    slotContainerObjs->SetActive(!editing);
    // Once the game is over the line is left alone, so that this does not overwrite what it says
    // then.
    if (!Puzzles::IsOver(status)) UIController::Info(editing ? editInfo : playInfo);
}

void EditorUIController::SetEditLayerButtons(bool shown) {
    if (!instance) return;
    instance->editLayerButtons->SetActive(shown);
    // The two panels close each other without calling back endlessly, because only a call with
    // true reaches the other method, and it passes false.
    if (shown) SetEditPlaceButtons(false);
}

void EditorUIController::SetEditPlaceButtons(bool shown) {
    if (!instance) return;
    instance->editPlaceButtons->SetActive(shown);
    if (!shown) return;
    SetEditLayerButtons(false);
    for (const Ref<Toggle> &toggle : {instance->tg_allX, instance->tg_allY, instance->tg_allLayer}) toggle->Set(false);
}

void EditorUIController::HideButtons() {
    SetEditLayerButtons(false);
    SetEditPlaceButtons(false);
}

void EditorUIController::SetEditorLayerInfo(const std::string &text) {
    if (instance) instance->tx_editorLayer->text = text;
}

void EditorUIController::SetSelectedCardSprite(const std::string &picture) {
    if (instance) instance->im_icon->picture = picture;
}

void EditorUIController::SetPanent(const Ref<Object> &holder) {
    if (instance && instance->tf_main) holder->SetParent(instance->tf_main);
}

void EditorUIController::CleanPanent() {
    if (instance) Utils::DestoryChilds(instance->tf_main);
}

void EditorUIController::OnEditMode() {
    GameEditorParamController::Get()->Show();
    HideButtons();
}

// The board is folded and its covering worked out, and the tray emptied, before the game is told
// to play.
void EditorUIController::OnPlayMode() {
    EditorMapController::OnPlayMode();
    HideButtons();
    SlotContainerController::Reset();
    GameController::OnPlay();
    Toast::Show("已调整为游戏模式！", 2);
}

void EditorUIController::OnSoltContainerHide() {
    // With this status the next LateFrame hides the tray and brings the stamp back.
    GameController::SetStatus(GameStatus::EditMode);
    EditorMapController::OnEditMode();
}

void EditorUIController::OnEditSave() { EditorMapController::GetMapData(); }

void EditorUIController::OnHint() { UIController::Get()->OnHint(); }

void EditorUIController::OnPictureParsing() {
    const std::optional<Bitmap> picture = Bitmap::OfPicture("ParsingImage_test");
    // Without the picture nothing is logged, and the pixels of the last check stay.
    if (!picture) return;
    pixels = picture->pixels;
    Log::Info(InkGrid(*picture));
}

// The toggles are read at the moment of the press, so one set of direction buttons serves a single
// card, a row, a column or several layers.
void EditorUIController::OnDirection(BlockCardDirection direction) {
    EditorMapController::OnResetPlaceType(direction, tg_allX->on, tg_allY->on, tg_allLayer->on);
}

void EditorUIController::OnAddCard() { EditorMapController::OnAddCard(); }
void EditorUIController::OnDeleteCard() { EditorMapController::OnDeleteCard(); }
void EditorUIController::OnEditLayer() { EditorMapController::OnEditLayer(); }
void EditorUIController::OnResetLayer() { EditorMapController::OnResetLayer(); }

}  // namespace Orvane::Game::Lumbrell::DidodIv
