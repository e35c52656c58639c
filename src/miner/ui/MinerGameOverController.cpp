#include "miner/ui/MinerGameOverController.h"

#include "app/GameMaster.h"
#include "app/ads/AdHelper.h"
#include "data/ModeServices.h"
#include "engine/format.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "foundation/ui/CountUp.h"
#include "foundation/util/CallIfThere.h"
#include "miner/core/GameController.h"
#include "miner/core/MinerLevel.h"
#include "miner/player/MinerBag.h"
#include "miner/player/MinerUser.h"
#include "miner/ui/BagController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(MinerGameOverController, "Miner.MinerGameOverController");

namespace {

// Pays gold into the treasury.
void Book(float gold) {
    ModeServices::earnGold(ZurezaDeru::FinanceType::MinerReward, ZurezaDeru::BlockOfficerType::Empty, gold);
}

}  // namespace

void MinerGameOverController::ShowPanel(const Ref<Object> &panel) {
    for (const Ref<Object> &each : {contentFailedObj, contentSuccessObj, contentRewardObj})
        if (each) each->SetActive(each == panel);
    SetActive(true);
}

void MinerGameOverController::PayWhatIsOpen() {
    if (rewardGold > 0 && !std::exchange(paid, true)) Book(rewardGold);
}

void MinerGameOverController::Show() {
    PayWhatIsOpen();
    const int level = MapsController::CurrentLvId();
    MinerUser::UpdateLevel(level);
    ShowPanel(contentFailedObj);
    const std::vector<MinerBag> treasures = MinerBag::GetItems();
    CollectedItemView::Fill(contentCollected, itemPrefab, treasures, noTreasures);
    tx_gameOver->text =
        Format("<color=#ff0000>第{0}关</color>\n已收集宝贝为{1}个，下面有更多宝藏！！!", level, treasures.size());
    MinerBag::Reset();
    MinerUser::Reset();
    CallIfThere(BagController::Instance(), &BagController::DisplayNumber);
}

void MinerGameOverController::ShowSuccess(int level) {
    PayWhatIsOpen();
    const std::optional<MinerLevel> passed = MinerLevel::GetLevel(level > 0 ? level : MapsController::CurrentLvId());
    rewardGold = passed ? passed->gold : 0;
    paid = false;
    tx_goldValue->text = Format("过关奖励：{0}", rewardGold);
    ShowPanel(contentSuccessObj);
}

void MinerGameOverController::OnAd() {
    AdHelper::OnAd(AdUserActionType::LuckyRevive, [self = Ref(this), reward = rewardGold](bool watched) {
        if (!watched) return;
        if (self) return self->OnGetAdClose();
        // The scene has ended meanwhile; what was earned is paid all the same.
        Book(reward * float(Random::Range(2, 10)));
    });
}

void MinerGameOverController::OnGetAdClose() {
    if (paid) return;
    paid = true;
    const int times = Random::Range(2, 10);
    Book(rewardGold * float(times));
    ShowPanel(contentRewardObj);
    CountUp(tx_takeGoldValue, "已获取黄金{0:N0} ", 0, ToInt(double(rewardGold) * times), 2);
    CountUp(tx_mainTip, "膨胀了{0:N0}倍 ", 0, times, 0.5f);
}

void MinerGameOverController::OnCloseAdReward() {
    contentRewardObj->SetActive(false);
    SetActive(false);
}

void MinerGameOverController::OnGetClose() {
    if (!std::exchange(paid, true)) Book(rewardGold);
    SetActive(false);
}

void MinerGameOverController::OnGameContinue() {
    AdHelper::OnAdReward(AdUserActionType::LuckyRevive, this, {}, [this] { OnAdReviveFinished(); });
}

void MinerGameOverController::OnAdReviveFinished() {
    CallIfThere(GameController::Instance(), &GameController::GameRespawn);
    OnClose();
}

void MinerGameOverController::OnExit() {
    // Whoever has no court yet goes back to where he came from.
    if (Resources::SceneExists("ZurezaDeru")) GameMaster::ToGoldHall();
    else GameMaster::ToSceneBefore();
}

}  // namespace Orvane::Game::Lumbrell::Miner
