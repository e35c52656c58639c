/*
 * Tells the player that the rent is paid, and whether the level is complete with it. Show asks
 * Outcome once and lets that answer choose the title, the text and the button to the levels. The
 * ways out then either go on with this run through Outcome::Continue, or leave through MainButton.
 */
#include "lucky/ui/levels/GameoverSuccessedView.h"

#include "app/menus/MainButton.h"
#include "engine/format.h"
#include "foundation/ui/AudioController.h"
#include "lucky/board/BoardView.h"
#include "lucky/board/Outcome.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/ui/levels/GameOverController.h"
#include "lucky/ui/levels/LuckyStartController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(GameoverSuccessedView, "Lucky.GameoverSuccessedView");

namespace {

// What the level says when all is done.
std::string CompleteText() {
    const std::string text = LuckyLevel::SuccessedInfo();
    // A level without a text of its own gets a general one, which says that play can go on without
    // end.
    return text.empty() ? "关卡任务:已完成。\n您还可以继续在无尽模式下游戏。" : text;
}

// What it says while a target is missing.
std::string PaidText() {
    // Puts the number of payments in place of "{num}", then adds the same task text that
    // LuckyStartController shows at the start.
    return Replace(LuckyLevel::PassedInfo(), "{num}", std::to_string(LuckyLevelHelper::PayNum())) + "\n关卡任务:\n" +
           LuckyStartController::TaskText();
}

}  // namespace

void GameoverSuccessedView::Show() {
    SetActive(true);
    AudioController::PlayWin();
    const bool isComplete = Outcome::IsComplete();
    tx_title->text = isComplete ? "过关成功" : "支付成功";
    tx_lv->text = Format("第{0}章", LuckyLevel::CurrentLevelId());
    // Levels of the Selectable kind offer the way to the list even while targets are missing.
    onSelectLevelsObj->SetActive(isComplete || LuckyLevelHelper::TargetType() == LuckyLevelTargetType::Selectable);
    ParseHelper::Display(isComplete ? CompleteText() : PaidText(), tf_contentInfo);
    boardView->LevelInfo();
}

void GameoverSuccessedView::OnSuccessed() {
    Outcome::Continue();
    GameOverController::Close();
}

void GameoverSuccessedView::OnSelectLevels() { MainButton::OnGameLucky(); }

void GameoverSuccessedView::OnExit() { MainButton::OnLogin(); }

void GameoverSuccessedView::OnNext() {
    LuckyUser::OnPassedUpgrade(true);
    LuckyLevel::Reset();
    MainButton::OnGameXiehouyu();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
