// The dialog in which a developer gives the size of a new board. The edit mode lasts until the scene is left.
#pragma once

#include "minigames/catcher/GameController.h"
#include "minigames/frame/ResultDialog.h"

namespace Orvane::Game::Lumbrell::Catcher {

// It can show a level and go on to the next like a result dialog.
class GameEditModeController : public Puzzles::ResultDialogOf<GameEditModeController, GameController> {
public:
    static constexpr std::string_view Template = "GameEditModeController", Scene = "CatcherMain";
    // The most lines, and the most cells in a line.
    static constexpr int LargestSide = 30;

    static bool IsShowed() { return Showed && instance; }
    // Moves the player on by a level and plays it.
    void OnNext() override;
    // Replaces the board by a grid of the given size. With a size that is none, the board stays.
    void OnEdit();

    static inline bool Showed = false;
    Ref<InputField> if_rowNum, if_columnNum;
    Ref<DropDown> dd_lv;

    MORE_FIELDS(ResultDialog, if_rowNum, if_columnNum, dd_lv)
    MORE_METHODS(ResultDialog, OnEdit)
};

}  // namespace Orvane::Game::Lumbrell::Catcher
