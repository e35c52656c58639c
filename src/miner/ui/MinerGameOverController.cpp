/*
 * Ends a dive on one of three panels: failure, earned reward or multiplied reward. Show settles
 * what is still owed, lists the treasures and empties the bag; ShowSuccess puts a new reward in
 * place. That shared reward is then paid once by OnGetClose, or multiplied by OnAd or
 * OnGetAdClose, after which ShowMultiplied counts the result up. After a death, the player goes on
 * through the revival video or leaves by OnExit.
 */
#include "miner/ui/MinerGameOverController.h"

#include "app/GameMaster.h"
#include "app/ads/AdHelper.h"
#include "app/menus/MainButton.h"
#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "foundation/ui/CountUp.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CallIfThere.h"
#include "miner/core/GameController.h"
#include "miner/player/MinerBag.h"
#include "miner/player/MinerUser.h"
#include "miner/ui/BagController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(MinerGameOverController, "Miner.MinerGameOverController");

// Switches on the panel that was passed in and switches off the other two, so no two are seen
// together; panels that are not set are skipped.
void MinerGameOverController::ShowPanel(const Ref<Object> &panel) {
    for (const Ref<Object> &each : {contentFailedObj, contentSuccessObj, contentRewardObj})
        if (each) each->SetActive(each == panel);
    SetActive(true);
}

void MinerGameOverController::Show() {
    // The miner may die while a reward is on show.
    reward->Pay(1);
    const int level = MapsController::CurrentLvId();
    MinerUser::UpdateLevel(level);
    ShowPanel(contentFailedObj);
    // The treasures are fetched before the bag is reset below, because both the list and the
    // number in the text need them.
    const std::vector<MinerBag> treasures = MinerBag::GetItems();
    CollectedItemView::Fill(contentCollected, itemPrefab, treasures, noTreasures);
    tx_gameOver->text =
        Format("<color=#ff0000>第{0}关</color>\n已收集宝贝为{1}个，下面有更多宝藏！！!", level, treasures.size());
    MinerBag::Reset();
    MinerUser::Reset();
    // The bag's number is drawn anew only after the reset, or it would still show the old
    // contents.
    CallIfThere(BagController::Instance(), &BagController::DisplayNumber);
}

void MinerGameOverController::ShowSuccess(const PassReward &earned) {
    // Settles the previous reward before the pointer is replaced; afterwards this dialog could no
    // longer reach it.
    reward->Pay(1);
    rewardGold = earned.Gold();
    // A new object instead of an assignment into the old one: a video that is still running keeps
    // the reward it was started for.
    reward = std::make_shared<PassReward>(earned);
    // A dead miner may still fall into the goal row; the failure panel is his only way on.
    if (GameController::Status() == GameStatus::GameOver) return reward->Pay(1);
    tx_goldValue->text = Format("过关奖励：{0}", rewardGold);
    ShowPanel(contentSuccessObj);
}

void MinerGameOverController::OnAd() {
    // Copies the shared pointer, not this, so booking needs neither the dialog nor its current
    // reward. Only the display callback uses the dialog.
    const auto book = [earned = reward] { earned->Multiply(); };
    AdHelper::OnAdReward(AdUserActionType::LuckyRevive, this, book, [this] { ShowMultiplied(); });
}

void MinerGameOverController::OnGetAdClose() {
    reward->Multiply();
    ShowMultiplied();
}

void MinerGameOverController::ShowMultiplied() {
    if (!reward->IsMultiplied() || !contentSuccessObj->IsActive()) return;
    const int times = reward->Times();
    ShowPanel(contentRewardObj);
    // With 50 gold and 3 times, this text counts from 0 to 150 and the next one from 0 to 3.
    CountUp(tx_takeGoldValue, "已获取黄金{0:N0} ", 0, ToInt(double(rewardGold) * times), 2);
    CountUp(tx_mainTip, "膨胀了{0:N0}倍 ", 0, times, 0.5f);
}

void MinerGameOverController::OnCloseAdReward() {
    contentRewardObj->SetActive(false);
    SetActive(false);
}

void MinerGameOverController::OnGetClose() {
    reward->Pay(1);
    SetActive(false);
}

void MinerGameOverController::OnGameContinue() {
    AdHelper::OnAdReward(AdUserActionType::LuckyRevive, this, {}, [this] { OnAdReviveFinished(); });
}

void MinerGameOverController::OnAdReviveFinished() {
    CallIfThere(GameController::Instance(), &GameController::GameRespawn);
    OnClose();
}

// A running task comes first, then a started user goes to the hall; everybody else lands at the
// login.
void MinerGameOverController::OnExit() {
    if (AppConstant::gameSceneStatus == GameSceneStatus::ExecuteTask) MenuActions::OnGameLuckyMoney();
    else if (EmpUser::IsStart()) GameMaster::ToGoldHall();
    else MenuActions::OnLogin();
}

}  // namespace Orvane::Game::Lumbrell::Miner
