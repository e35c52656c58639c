/*
 * Takes a failed run through its panels: an offer of a revive with a countdown, then either the
 * reward or the plain failure. Show asks Outcome for the offer; the button or the end of the
 * countdown asks for the video, whose result leads to OnAdReviveFinished or OnReviveSkip. These
 * two share isOnReviveAdFinished, so whichever comes first settles the offer. The gold kept in
 * reviveGold is shown as the reward and goes to Outcome::Revive when the player takes it.
 */
#include "lucky/ui/levels/GameoverFailedView.h"

#include "app/ads/AdHelper.h"
#include "app/menus/MainButton.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/ItemViewReward.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"
#include "lucky/board/GameController.h"
#include "lucky/board/Outcome.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/ui/levels/GameOverController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(GameoverFailedView, "Lucky.GameoverFailedView");

void GameoverFailedView::Show(const std::string &info) {
    SetActive(true);
    AudioController::PlayLose();
    // The money theme writes its own summary and leaves the given reason unused.
    if (IsMoneyTheme()) ShowLifeEnd();
    else ParseHelper::Display(info, tf_contentPayInfo);
    const std::optional<Outcome::Revival> revival = Outcome::OfferRevive();
    ShowPanel(revival ? contentFiledReviveObj : contentFailedObj);
    if (!revival) return;
    reviveGold = revival->gold;
    // A level value of 0 is still shown as 1.
    tx_reviveValue->text = std::to_string(std::max(LuckyLevel::ReviveAdNum(), 1));
    ParseHelper::Display(revival->text, tf_reviveRewardInfo, ItemViewTextStyle::White);
    countdown = Run(CountDown());
}

void GameoverFailedView::ShowLifeEnd() {
    tx_failedTitle->text = "长大成人";
    im_failed->picture = "lucky_PeopleCollegeBiYeSheng";
    const float purse = float(LuckyUser::Money());
    // The words before the amount tell its sign, so a purse of -300 is passed on as 300 after the
    // words for spending.
    ParseHelper::Display(Format("{0}岁这年，{1}\n这些年家里{2}{3}<金币>。", LuckyLevelHelper::SpinCount,
                                LuckyLevel::FailedInfo(), purse < 0 ? "净花了" : "攒下了",
                                Utils::FamatNumber1(std::abs(purse))),
                         tf_contentPayInfo);
}

void GameoverFailedView::ShowPanel(const Ref<Object> &panel) {
    for (const Ref<Object> &each : {contentFailedObj, contentFiledReviveObj, contentFiledReviveRewardObj})
        each->SetActive(each == panel);
}

Routine GameoverFailedView::CountDown() {
    constexpr float RingSeconds = 10;
    constexpr int FirstNumber = 9;
    // Counts in unscaled time, so the game's time scale has no effect. After 3.5 seconds the
    // number is 9 - 3 = 6 and the ring is 1 - 0.35 = 0.65 full.
    for (float passed = 0; passed < FirstNumber; passed += Time::UnscaledDelta()) {
        im_revive->filled = 1 - passed / RingSeconds;
        tx_revive->text = std::to_string(FirstNumber - int(passed));
        co_await NextFrame{};
    }
    tx_revive->text = "0";
    OnAdRevive();
}

void GameoverFailedView::OnAdRevive() {
    // Both the button and the countdown lead here; the flag lets only the first of them ask for a
    // video.
    if (std::exchange(isOnRevive, true)) return;
    countdown.Stop();
    AdHelper::OnAd(AdUserActionType::LuckyRevive, [self = Ref(this)](bool earned) {
        if (!self) return;
        if (earned) return self->OnAdReviveFinished();
        Toast::Show("广告播放失败！", 2);
        self->OnReviveSkip();
    });
}

void GameoverFailedView::OnAdReviveFinished() {
    constexpr float RewardDelay = 0.25f;
    // The player may have skipped while the video was still open; then the offer is settled and
    // gives no reward.
    if (std::exchange(isOnReviveAdFinished, true)) return Toast::Show("错误消息！", 2);
    GameController::ResetStatus();
    ShowPanel(contentFiledReviveRewardObj);
    RewardResController::DisplayReward(BlockPropType::MainCopper, reviveGold, tf_rewardContent, RewardDelay);
}

void GameoverFailedView::OnReviveSkip() {
    if (std::exchange(isOnReviveAdFinished, true)) return Toast::Show("复活失败错误消息！", 2);
    countdown.Stop();
    ShowPanel(contentFailedObj);
}

void GameoverFailedView::OnAdReviveGet() {
    GameOverController::Close();
    Outcome::Revive(reviveGold);
}

void GameoverFailedView::OnFailed() {
    LuckyLevelHelper::OnFailed();
    if (IsMoneyTheme()) MainButton::OnGameLuckyMoney();
    else MainButton::OnGameLucky();
}

void GameoverFailedView::OnExit() { MainButton::OnLogin(); }

}  // namespace Orvane::Game::Lumbrell::Lucky
