/*
 * Fills in the dialog and switches its panels. `Show` opens the base dialog, then stores the
 * outcome before `Display` reads it to choose the sound. The number and the solution come from
 * virtual methods, so a puzzle's own dialog supplies them.
 */
#include "minigames/frame/ResultDialog.h"

#include "app/ads/AdHelper.h"
#include "engine/format.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/CountUp.h"

namespace Orvane::Game::Lumbrell::Puzzles {

COMPONENT_NAMED(ResultDialog, "Puzzles.ResultDialog");

namespace {

// Shows or hides a panel that a template may leave out.
void ShowPanel(const Ref<Object> &panel, bool shown) {
    if (panel) panel->SetActive(shown);
}

}  // namespace

void ResultDialog::Show(bool success) {
    BaseDialogController::Show();
    isSuccess = success;
    Display();
}

void ResultDialog::Display() {
    tx_lv->text = Format("第{0}关", LevelNumber());
    if (const std::string solution = Solution(); !solution.empty()) tx_mainTip->text = solution;
    if (isSuccess) AudioController::PlayWin();
    else AudioController::PlayLose();
}

void ResultDialog::OnAd() {
    AdHelper::OnAd(AdUserActionType::IdiomChallengeReward, [](bool) {});
}

void ResultDialog::DisplayMain(bool) {
    ShowPanel(contentMainObj, true);
    // Hides both outcome panels, which leaves the main one, and does so before the dialog itself
    // is made active.
    DisplayGameRestart();
    SetActive(true);
}

void ResultDialog::DisplayFailed() {
    ShowPanel(contentMainObj, false);
    ShowPanel(contentSuccessObj, false);
    ShowPanel(contentFailedObj, true);
    SetActive(true);
}

void ResultDialog::DisplayGameRestart() {
    ShowPanel(contentSuccessObj, false);
    ShowPanel(contentFailedObj, false);
}

void ResultDialog::IncreaseAnim(float startValue, float targetValue, IncreaseAnimType type, float duration) {
    // Gold, food and land change nothing here; a multiple overwrites the solution that `Display`
    // may have put in the same line.
    if (type == IncreaseAnimType::multiple) CountUp(tx_mainTip, "膨胀了{0:N0}倍 ", startValue, targetValue, duration);
}

}  // namespace Orvane::Game::Lumbrell::Puzzles
