/*
 * Books how a battle ended, works out rewards and shows the closing panel. The city's dialog calls
 * BookOutcome first, takes its rewards from WithPurse and WithArea, and ends with ShowClosing.
 * Which marks, buttons and sound appear follows from isSuccess.
 */
#include "defence/ui/results/BattleResult.h"

#include "defence/battle/GameController.h"
#include "defence/battle/RewardsInfoController.h"
#include "defence/ui/hud/UIController.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::Defence {

bool BattleResult::IsLastLevel() { return !DefenseLevel::GetLevel(DefenseLevel::DefCurrentLevelId + 1); }

void BattleResult::ForgetBattle() {
    DefenseLevel::Reset();
    RewardsInfoController::Reset();
    GameController::Replay();
}

int BattleResult::WithPurse(int gold) {
    constexpr int PerCoin = 10;
    // With a reward of 100 and 12 coins left, the result is 100 + 10 * 12 = 220.
    gold += PerCoin * ToInt(DefenseLevel::GetGold());
    return gold > 0 ? gold : Random::Range(10, 30);
}

int BattleResult::WithArea(int amount) {
    constexpr int PerCell = 5;
    amount += PerCell * ToInt(DefenseLevel::GetArea());
    // A victory without reward or land still yields something, drawn at random from 10 upwards.
    return amount > 0 ? amount : Random::Range(10, 100);
}

void BattleResult::BookOutcome() {
    UIController::DestroyLandPlace();
    DefenseLevel::UpdateStatus(isSuccess, 1);
    if (isSuccess) DefenseLevel::PassDefLevel();
}

void BattleResult::ShowClosing(std::string_view levelPattern) {
    ShowPanel(contentMainObj);
    tx_level_info->text = Format(levelPattern, DefenseLevel::DefCurrentLevelId);
    successObj->SetActive(isSuccess);
    // After the last level there is no way on, even for a victory.
    nextObj->SetActive(isSuccess && !IsLastLevel());
    failedObj->SetActive(!isSuccess);
    replayObj->SetActive(!isSuccess);
    if (isSuccess) AudioController::PlayWin();
    else AudioController::PlayLose();
}

}  // namespace Orvane::Game::Lumbrell::Defence
