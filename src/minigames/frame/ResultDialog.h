// The dialog after a won level: its number, its solution, and the way on.
#pragma once

#include <string>

#include "app/GameMaster.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Puzzles {

// What a number that counts up stands for.
ENUM(IncreaseAnimType, gold = 0, food = 1, multiple = 2, land = 3)

// By itself it only serves the template that the puzzles' own build on.
class ResultDialog : public BaseDialogController {
public:
    using BaseDialogController::Show;
    // Opens the dialog on the current level.
    void Show(bool isSuccess);
    // Writes the two lines and plays the sound of the outcome.
    void Display();
    // Deals the next level.
    virtual void OnNext() {}
    // Shows a rewarded video, which pays nothing.
    void OnAd();

    // ---- Which panels show
    void DisplayMain(bool isAd);
    void DisplaySuccess() { SetActive(true); }
    void DisplayFailed();
    void DisplayGameRestart();

    // Counts a number up; only a multiple is written, into the main line.
    void IncreaseAnim(float startValue, float targetValue, IncreaseAnimType type, float duration);
    // The animator stays on game time.
    void FirstFrame() override {}

    Ref<Text> tx_successed, tx_failed, tx_lv, tx_mainTip;
    Ref<Object> contentSuccessObj, contentFailedObj, contentMainObj;
    bool isSuccess = false;

    MORE_FIELDS(BaseDialogController, tx_successed, tx_failed, tx_lv, tx_mainTip, contentSuccessObj, contentFailedObj,
                contentMainObj, isSuccess)
    MORE_METHODS(BaseDialogController, OnNext, OnAd, DisplayMain, DisplaySuccess, DisplayFailed, DisplayGameRestart)

protected:
    // The number of the level that was played.
    virtual int LevelNumber() const { return 0; }
    // The main line; with an empty one the template's own stays.
    virtual std::string Solution() const { return {}; }
};

// The result dialog `T` of one puzzle's `Game`. It names its `Template` and the `Scene` that comes next.
template <class T, class Game> class ResultDialogOf : public Dialog<T, ResultDialog> {
public:
    void OnNext() override {
        Game::SayIfLast();
        GameMaster::LoadScene(T::Scene);
    }

protected:
    int LevelNumber() const override { return Game::PlayedLevel() ? Game::PlayedLevel()->lv : 0; }
};

}  // namespace Orvane::Game::Lumbrell::Puzzles
