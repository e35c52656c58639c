// How a dive has ended: what was found and a second chance, or the reward of a passed level.
#pragma once

#include <memory>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "miner/core/PassReward.h"
#include "miner/ui/CollectedItemView.h"

namespace Orvane::Game::Lumbrell::Miner {

class MinerGameOverController : public Dialog<MinerGameOverController> {
public:
    static constexpr std::string_view Template = "MinerGameOverController";

    // There is nothing to prepare: its clip plays by itself.
    void FirstFrame() override {}
    // The miner is dead.
    void Show() override;
    // The miner has passed a level and earned this. A dead miner is paid without a panel.
    void ShowSuccess(const PassReward &earned);

    // ---- The reward, once as it is or several times for a video
    // Shows the video that multiplies the reward.
    void OnAd();
    // The video has been watched.
    void OnAdFinished() { OnGetAdClose(); }
    // Pays the reward several times, and shows how many.
    void OnGetAdClose();
    // Closes the panel of the multiplied reward.
    void OnCloseAdReward();
    // Pays the reward as it is, and closes.
    void OnGetClose();

    // ---- After death
    // Shows the video that revives the miner.
    void OnGameContinue();
    // Revives him, and closes.
    void OnAdReviveFinished();
    // Leaves the mine.
    void OnExit();
    // These two do nothing; buttons may name them.
    void OnReplay() {}
    void PlayGameOver() {}

    Ref<CollectedItemView> itemPrefab;
    Ref<Object> contentCollected, contentFailedObj, contentSuccessObj, contentRewardObj, noTreasures;
    Ref<Text> tx_gameOver, tx_goldValue, tx_takeGoldValue, tx_mainTip;
    float rewardGold = 0;

    MORE_FIELDS(BaseDialogController, itemPrefab, contentCollected, contentFailedObj, contentSuccessObj,
                contentRewardObj, noTreasures, tx_gameOver, tx_goldValue, tx_takeGoldValue, tx_mainTip)
    METHODS(OnClose, OnAd, OnAdFinished, OnCloseAdReward, OnGetClose, OnGameContinue, OnExit, OnReplay, PlayGameOver)

private:
    // Shows one of the panels, without pausing anything: the dive is over.
    void ShowPanel(const Ref<Object> &panel);
    // Counts up what a video has brought, unless another panel has taken the reward's place.
    void ShowMultiplied();

    // A running video holds on to it, so that it can be paid when the dialog has gone.
    std::shared_ptr<PassReward> reward = std::make_shared<PassReward>();
};

}  // namespace Orvane::Game::Lumbrell::Miner
