// What the three outcomes of a run show alike: time, kills, loot, the video that multiplies it, and the claim.
#pragma once

#include <vector>

#include "app/ads/AdTypes.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/util/GameEnums.h"
#include "hero/battle/DroppedValue.h"
#include "hero/ui/RewardView.h"

namespace Orvane::Game::Lumbrell::Hero {

class BaseGameOver : public BaseController {
public:
    // Opens with the run's figures.
    void Show() override { Display(); }
    // Hides it.
    void Hide() { OnClose(); }
    // Shows the figures, the loot and the buttons that fit it. The loot is saved until it is claimed.
    virtual void Display();
    // Asks for the video.
    void OnAdGet();
    // Reports the run, once.
    void OnOk();
    // The run's loot, with the rewards of a first win.
    std::vector<DroppedValue> GetPrarms() const;

    GameStatus gameOverStatus{};
    AdUserActionType video{};
    Ref<Text> tx_times, tx_killed, tx_info;
    Ref<RewardView> mainRewardView;
    Ref<Object> contentSubMainObj, noLootObj, onAdGetObj, onGetObj, onOkObj;
    int getLand = 0, getFood = 0, getPopul = 0;

    FIELDS(gameOverStatus, video, tx_times, tx_killed, tx_info, mainRewardView, contentSubMainObj, noLootObj,
           onAdGetObj, onGetObj, onOkObj)
    METHODS(OnAdGet, OnOk)

private:
    // Multiplies the loot and shows it; a video that ends after the claim changes nothing.
    void OnAdGetFinished();

    bool isMultiplied = false, isReported = false;
};

// The player has left the battle.
class GameOverExitView : public BaseGameOver {};

}  // namespace Orvane::Game::Lumbrell::Hero
