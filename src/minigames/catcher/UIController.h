// The screen around the robber's board: the props, the way to begin again, and the developers' edit buttons.
#pragma once

#include "minigames/frame/PuzzleScreen.h"

namespace Orvane::Game::Lumbrell::Catcher {

class UIController : public Puzzles::PuzzleScreen<UIController, GameSceneType::Catcher> {
public:
    void FirstFrame() override;

    // Shows or hides what belongs to play.
    static void SetButtons(bool shown);
    // Where the selected object is; the origin without one.
    static Vec3 Position();
    // Moves the flag a small part of the way from this screen to above the selected object.
    void FollowMe();

    // ---- The edit buttons
    void OnEditMode();
    void OnEditCheckBorder();
    void OnEditSave();
    void OnCloseBoardText() { boardTextObj->SetActive(false); }

    // The mark of the selected prop, and what it follows.
    Ref<Object> tf_flag, tf_selected;
    // The buttons of play, and those that only developers get.
    Ref<Object> buttonObjs, editButtonObjs;
    // The text of an edited board, and the panel that it stands on.
    Ref<Label> tm_info;
    Ref<Object> boardTextObj;

    MORE_FIELDS(PuzzleScreen, tf_flag, tf_selected, buttonObjs, editButtonObjs, tm_info, boardTextObj)
    MORE_METHODS(PuzzleScreen, OnEditMode, OnEditCheckBorder, OnEditSave, OnCloseBoardText)
};

}  // namespace Orvane::Game::Lumbrell::Catcher
