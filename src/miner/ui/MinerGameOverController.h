// How a dive has ended: what was found and a second chance, or the reward of a passed level.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "miner/ui/BagContentController.h"

namespace Orvane::Game::Lumbrell::Miner {

class MinerGameOverController : public Dialog<MinerGameOverController> {
public:
    static constexpr std::string_view Template = "MinerGameOverController";

    void FirstFrame() override {}
    // The miner is dead.
    void Show() override;
    // The miner has passed a level: the given one, or else the current one.
    void ShowSuccess(int level = 0);
    void OnClose() override;

    // ---- The reward, once as it is or several times for a video
    void OnAd();
    void OnAdFinished() { OnGetAdClose(); }
    void OnGetAdClose();
    void OnCloseAdReward();
    void OnGetClose();

    // ---- After death
    void OnGameContinue();
    void OnAdReviveFinished();
    void OnExit();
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
    void ShowPanel(const Ref<Object> &panel);
    void PayWhatIsOpen();

    // The reward on show has been taken.
    bool paid = false;
};

}  // namespace Orvane::Game::Lumbrell::Miner
