// The result of a level for which no city is at stake. It pays or charges only while the level has booked nothing.
#pragma once

#include <string>

#include "defence/board/ResultDialog.h"
#include "defence/ui/results/ArmsOffer.h"
#include "defence/ui/results/BattleResult.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class GameOverController : public Dialog<GameOverController, BattleResult> {
public:
    static constexpr std::string_view Template = "DefenceGameOverController";

    // Takes the reward twice.
    void OnRewardGetDouble() { Receive(2); }
    // Goes on from a defeat; an empire that has no land left starts anew.
    void OnFailed();
    // Leaves such an empire for the start screen.
    void OnGameRestart();
    // Plays the next level.
    void OnNext();
    // Plays the level again.
    void OnReplay();
    // Raises the guard's sword by a step.
    void OnUpgradeSword() { Upgrade(true); }
    // Raises his armour by a step.
    void OnUpgradeArmour() { Upgrade(false); }

    Ref<Object> contentRestartObj;
    Ref<Text> tx_take_gold, tx_take_eara, tx_pay_gold, tx_pay_eara, tx_tip;
    Ref<ArmsOffer> itemViewAtk, itemViewDef;
    // The reward or the penalty.
    int gold = 0, area = 0;

    MORE_FIELDS(BattleResult, contentRestartObj, tx_take_gold, tx_take_eara, tx_pay_gold, tx_pay_eara, tx_tip,
                itemViewAtk, itemViewDef)
    MORE_METHODS(ResultDialog, OnRewardGetDouble, OnFailed, OnGameRestart, OnNext, OnReplay, OnUpgradeSword,
                 OnUpgradeArmour)

protected:
    // ---- What a result asks
    void Display() override;
    Spoils Reward() const override;
    void DisplayMain(bool isMultiple) override;

private:
    // Works out and shows the reward.
    void DisplaySuccess();
    // Takes and shows the penalty.
    void DisplayFailed();
    // Offers upgrades for the guard, or says why not.
    void DisplayOffer();
    // Raises one of his pieces, if that is allowed and paid.
    void Upgrade(bool isSword);
};

}  // namespace Orvane::Game::Lumbrell::Defence
