/*
 * Turns the dialog's buttons into calls on EditorMapController and closes the dialog once the call
 * is made. Input that fails leaves it open with a toast. The level list is filled on creation, and
 * ChosenLevel later reads the chosen place in it.
 */
#include "minigames/sheep/editor/GameEditorParamController.h"

#include "app/menus/MainButton.h"
#include "engine/format.h"
#include "engine/parse.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/Toast.h"
#include "minigames/sheep/GameController.h"
#include "minigames/sheep/editor/EditorMapController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(GameEditorParamController, "DidodIv.GameEditorParamController");

namespace {

// The size that an input holds; nothing for any other text.
std::optional<int> SizeIn(const Ref<InputField> &input) {
    // An empty optional compared with >= gives false, so unreadable text ends as nothing too; 0
    // and 30 pass, 31 does not.
    const std::optional<int> size = ParseNumber<int>(input->text);
    return size >= 0 && size <= GameEditorParamController::LargestSize ? size : std::nullopt;
}

}  // namespace

void GameEditorParamController::Created() {
    Dialog::Created();
    const int64_t levels = DBController::DB().Int("SELECT count(*) FROM SheepLevel");
    // ChosenLevel takes the place in this list plus one, so the entries must run from 1 without
    // gaps: with 5 levels stored, 1 to 6.
    for (int lv = 1; lv <= levels + 1; ++lv) dd_lv->options.push_back(Format("第{0}关", lv));
    dd_lv->SetSilently(0);
}

void GameEditorParamController::Show(bool success) {
    Show();
    isSuccess = success;
    tx_lv->text = Format("第{0}关", SheepLevel::CurrentLevelId());
    if (isSuccess) AudioController::PlayWin();
    else AudioController::PlayLose();
}

void GameEditorParamController::OnCreate() {
    const std::optional<int> rows = SizeIn(if_rowNum), columns = SizeIn(if_columnNum);
    if (!rows || !columns) return Toast::Show("请填写正确的数字！", 2);
    EditorMapController::OnCreate(dd_layer->value + 1, *rows, *columns);
    OnClose();
}

void GameEditorParamController::OnCreateLayer() {
    EditorMapController::OnCreateOneLayer(false);
    OnClose();
}

void GameEditorParamController::OnCreateEmptyLayer() {
    EditorMapController::OnCreateOneLayer(true);
    OnClose();
}

void GameEditorParamController::OnUnfoldLayer() { Arrange(EditorMapController::OnEdit); }
void GameEditorParamController::OnFoldLayer() { Arrange(EditorMapController::OnFoldLayer); }

void GameEditorParamController::Arrange(bool (*arrange)()) {
    // The mode changes before the layers are tried, so this call is made even when arrange returns
    // false.
    GameController::OnEditMode();
    if (arrange()) OnClose();
    else Toast::Show("没有可编辑的数据", 2);
}

void GameEditorParamController::OnNext() {
    GameController::SayIfLast();
    SheepLevel::Reset();
    SheepUser::OnSuccessedUpgrade();
    MenuActions::OnGameSheep();
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
