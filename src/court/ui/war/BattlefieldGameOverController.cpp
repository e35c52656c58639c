/*
 * Presents the end of a foreign war and settles it. BattlefieldShow picks the winning or losing
 * half, and each half gets its figures from LogicController::OnBattleResult. Won gold and food
 * wait in fields until a reward button sends them through Collect, which books them, writes the
 * history and closes. Countrys must be set before a victory is shown, and the fallen must still be
 * countable on the field at that time.
 */
#include "court/ui/war/BattlefieldGameOverController.h"

#include <algorithm>

#include "app/GameMaster.h"
#include "app/ads/AdHelper.h"
#include "app/ads/AdTypes.h"
#include "court/events/DisasterHelper.h"
#include "defence/units/AttackersController.h"
#include "empire/records/HallHistory.h"
#include "empire/sim/LogicController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BattlefieldGameOverController, "ZurezaDeru.BattlefieldGameOverController");

namespace {

// The soldiers who were sent and have fallen.
int SoldiersLost() {
    constexpr int SoldiersPerFigure = 100;
    // Each fallen figure stands for 100 soldiers, so 3 figures make 300; a negative count is taken
    // as 0.
    return std::max(0, AttackersController::GetSoldierDamageNum()) * SoldiersPerFigure;
}

}  // namespace

void BattlefieldGameOverController::BattlefieldShow(bool isSuccess) {
    Show();
    successedObj->SetActive(isSuccess);
    failedObj->SetActive(!isSuccess);
    if (isSuccess) OnSuccessed();
    else OnFailed();
}

void BattlefieldGameOverController::OnSuccessed() {
    // The spoils are only remembered here. Collect adds them to the treasury later.
    const BattleInfo spoils = LogicController::OnBattleResult(true, true);
    gold = spoils.gold;
    food = spoils.food;
    beggar_popul = spoils.popul;
    tx_goldSuccessed->text = Format("黄金 {0:N0}", gold);
    tx_foodSuccessed->text = Format("粮食 {0:N0}", food);
    tx_infoSuccessed->text = SoldiersLost() < 1
                                 ? Format("涌入了{0}难民！", beggar_popul)
                                 : Format("损失{0}个士兵\n涌入了{1}难民！", SoldiersLost(), beggar_popul);
    // The refugees are passed on at once, whichever reward button follows, and their number is
    // never multiplied.
    DisasterHelper::BattleDisaster(Countrys, beggar_popul);
}

void BattlefieldGameOverController::OnFailed() {
    const BattleInfo indemnity = LogicController::OnBattleResult(false, true);
    tx_goldFailed->text = Format("黄金 {0:N0}", indemnity.gold);
    tx_areaFailed->text = Format("土地 {0:N0}", indemnity.area);
    tx_infoFailed->text = Format("损失{0}个士兵", SoldiersLost());
}

void BattlefieldGameOverController::OnRewardGet() { Collect(FinanceType::WarReward, 1); }

// Spoils of 500 gold and 300 food are booked as 1000 and 600, under a type of their own.
void BattlefieldGameOverController::OnRewardGetDouble() { Collect(FinanceType::WarRewardDouble, 2); }

void BattlefieldGameOverController::OnAd() {
    // The doubled reward hangs on the callback; this method itself neither pays nor closes.
    AdHelper::OnAdReward(AdUserActionType::DefenseReward, this, {}, [this] { OnRewardGetDouble(); });
}

void BattlefieldGameOverController::Collect(FinanceType booking, float times) {
    LogicFinanceController::Earn(booking, gold * times, food * times);
    // Mind the order: OnHistory takes food before gold, while Earn takes gold before food. The 0
    // is the area, which a victory does not use.
    OnHistory(true, 0, food * times, gold * times);
    OnClose();
}

void BattlefieldGameOverController::OnHistory(bool isSuccess, float, float foodWon, float goldWon) const {
    // The unnamed area parameter is ignored, and a defeat adds no entry here.
    if (!isSuccess) return;
    HallHistory::Add(HistoryType::BattlefieldSuccessed,
                     Format("战斗胜利，获得黄金{0}粮食{1}，难民涌入{2}！", Utils::FamatNumber0(goldWon),
                            Utils::FamatNumber0(foodWon), beggar_popul));
}

void BattlefieldGameOverController::OnGameRestart() { GameMaster::ToLogin(); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
