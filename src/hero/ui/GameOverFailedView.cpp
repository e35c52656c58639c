/*
 * Runs the screen after the hero's death: the first death of a run offers a revive, a later one
 * goes straight to the result. During the offer a coroutine counts down until one of two flags is
 * set: isOnRevive once the video is asked for, isOnReviveAdFinished once the offer is settled. The
 * video's outcome and the skip both check the second flag, so whichever comes first decides.
 */
#include "hero/ui/GameOverFailedView.h"

#include <utility>

#include "app/ads/AdHelper.h"
#include "app/ads/AdTypes.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/GameEnums.h"
#include "foundation/util/TextHelper.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/GameController.h"
#include "hero/battle/PlayerBeAttackedHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroLevel.h"
#include "hero/ui/HeroGameOverController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(GameOverFailedView, "Hero.GameOverFailedView");

namespace {

// The digits count down from the first number, while the ring empties in the second.
constexpr int CountdownSeconds = 9;
constexpr float RingSeconds = 10;
constexpr const char *SettledBefore = "复活失败错误消息！";

}  // namespace

void GameOverFailedView::Show() {
    SetActive(true);
    if (HeroLevel::Run().failedNum < 1) Run(DisplayFailed());
    else DisplayGameover();
    // Raised after the choice above: the first death still sees 0 and gets the offer, the second
    // sees 1.
    ++HeroLevel::Run().failedNum;
    AudioController::PlayLose();
}

Routine GameOverFailedView::DisplayFailed() {
    contentSubMainObj->SetActive(false);
    contentFiledReviveObj->SetActive(true);
    for (float passed = 0; !isOnRevive && !isOnReviveAdFinished; passed += Time::Delta()) {
        // After 3 seconds the digit shows 6 and the ring is 0.7 full.
        const int left = CountdownSeconds - ToInt(passed);
        im_revive->filled = 1 - passed / RingSeconds;
        tx_revive->text = Format("{0}", left);
        // This sets isOnRevive, so the loop ends at its next check.
        if (left <= 0) DisplayRevive();
        co_await NextFrame{};
    }
}

void GameOverFailedView::DisplayRevive() {
    // The exchange sets the flag and returns its old value, so a second press asks for no second
    // video.
    if (isOnReviveAdFinished || std::exchange(isOnRevive, true)) return;
    AdHelper::OnAd(AdUserActionType::HeroRevive,
                   [self = Ref(this)](bool earned) { CallIfThere(self, &GameOverFailedView::OnVideoEnded, earned); });
}

void GameOverFailedView::OnVideoEnded(bool earned) {
    // The player can skip while the video is still pending; its result then brings only a message.
    if (isOnReviveAdFinished) Toast::Show(SettledBefore, 2);
    else if (earned) OnReviveAdFinished();
    else OnReviveSkip();
}

void GameOverFailedView::OnReviveAdFinished() {
    isOnReviveAdFinished = true;
    HeroGameOverController::Get()->OnClose();
    Hide();
    BattleLog::Info("复活成功！");
    PlayerBeAttackedHelper::isReceiveHurt = false;
    GameController::SetStatus(GameStatus::Revive);
    const Ref<BaseHeroBlock> boss = MonsterHooks::boss();
    BattleLog::Info("BOSS在哪:{0}->距离:{1}", boss ? boss->Name() : "",
                    boss ? Distance(boss->Position(), PlayerController::Position()) : -1);
}

void GameOverFailedView::OnReviveSkip() {
    if (std::exchange(isOnReviveAdFinished, true)) return Toast::Show(SettledBefore, 2);
    BattleLog::Info("复活失败！");
    DisplayGameover();
}

void GameOverFailedView::DisplayGameover() {
    // On this path the field is cleared only when the run is given up, so a revived hero finds it
    // as it was.
    HeroGameOverController::ClearField();
    contentFiledReviveObj->SetActive(false);
    Display();
}

}  // namespace Orvane::Game::Lumbrell::Hero
