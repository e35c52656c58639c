/*
 * Ends a run in one dialog: Show pauses the tweens, stores the outcome, and shows the view whose
 * own gameOverStatus matches it while hiding the others. The stored status later leads OnAdGet
 * back to that view, whose OnOk claims the loot.
 */
#include "hero/ui/HeroGameOverController.h"

#include "engine/tween.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/data/HeroLevel.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroGameOverController, "Hero.HeroGameOverController");

void HeroGameOverController::Show(GameStatus status) {
    object->SetLastSibling();
    Show();
    Tweens::PauseAll();
    gameOverStatus = status;
    adPanel->SetActive(false);
    // A win clears the field here. After a death the failed view does so itself, since the run may
    // go on with a revive.
    if (status == GameStatus::GameoverSuccessed) {
        ClearField();
        HeroLevel::OnGameSuccess();
    }
    for (const Ref<BaseGameOver> &view : {exitView, failedView, successedView}) {
        if (view->gameOverStatus == status) view->Show();
        else view->Hide();
    }
}

void HeroGameOverController::DisplayAdView(const std::vector<DroppedValue> &droppedValues) {
    adPanel->SetActive(true);
    adRewardView->Show(droppedValues);
}

void HeroGameOverController::OnAdGet() {
    for (const Ref<BaseGameOver> &view : {exitView, failedView, successedView})
        if (view->gameOverStatus == gameOverStatus) view->OnOk();
}

void HeroGameOverController::DisplayNext() {
    PlayAnimator("show", 1);
    SetActive(true);
}

void HeroGameOverController::ClearField() {
    MonstersHelper::CleanAllMonsters();
    MonsterHooks::stop();
}

}  // namespace Orvane::Game::Lumbrell::Hero
