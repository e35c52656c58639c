/*
 * Settles the end of a battle over a city. Display books the outcome, fetches the current city and
 * takes one of two branches: a victory works out gains, shows them and then books the taxes, while
 * a defeat takes gold, food and soldiers. Both branches leave their amounts in gold and food,
 * which Reward and DisplayMain read later, so Display has to run first. The closing panel then
 * offers the next city or another attempt, and both lead through March.
 */
#include "defence/ui/results/CityGameOverController.h"

#include <algorithm>
#include <optional>

#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/HallEventQueue.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/GrainTax.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/net/HttpHelper.h"
#include "foundation/ui/CountUp.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(CityGameOverController, "Defence.CityGameOverController");

using ZurezaDeru::EmpCity;
namespace Treasury = ZurezaDeru::LogicFinanceController;

namespace {
constexpr int Doubled = 2;
constexpr float UntaxedHeight = 1300, TaxedHeight = 1440;
}  // namespace

void CityGameOverController::Display() {
    BookOutcome();
    // The city is kept for the reward and the replay as well; value() requires that there is a
    // current one.
    city = EmpCity::CurrentCity().value();
    if (isSuccess) DisplaySuccess();
    else DisplayFailed();
}

void CityGameOverController::DisplaySuccess() {
    ZurezaDeru::HallEventQueue::Delete(ZurezaDeru::EventType::WarForcedCedeTerritory);
    gold = WithPurse(city.gold_reward);
    food = WithArea(city.food_reward);
    // A share between 0.05 and 0.1, which ShowGains multiplies by 100 to show 5 to 10 percent.
    ppf = Random::Range(0.05f, 0.1f);
    // Worked out once, so that the rate on the panel and the one booked with the treasury come
    // from the same value.
    const float foodTax =
        ZurezaDeru::LogicAgroProductivityController::GetFoodProduction(float(city.land)) * ZurezaDeru::GrainTax::Rate();
    ShowGains(foodTax);

    EmpCity::Successed(city);
    ZurezaDeru::TaskHelper::DefenceTaskFinished();
    Treasury::TaxFoodGrow(ToInt(foodTax));
    Treasury::TaxGoldGrow(ToInt(city.gold_tax));
    EmpResourceHelper::CityInfo();
    HttpUserHelper::UsersReportLV(int(GameSceneType::Defence), DefenseLevel::DefCurrentLevelId);
}

void CityGameOverController::ShowGains(float foodTax) {
    tx_city->text = city.name + "大捷";
    tx_takeGold->text = Format("{0:N0}<size=24>（黄金）</size>", gold);
    tx_takeFood->text = Format("{0:N0}<size=24>（粮食）</size>", food);
    tx_landValue->text = Format("收复领土：{0:N0}<size=24>（平方公里）</size>", city.land);
    tx_populgrValue->text = Format("新增人口：{0:N0}<size=24>（人）</size>", city.popul_num);
    tx_foodTaxValue->text = Format("粮食税收：+{0:N0}<size=24>/秒</size>", foodTax);
    tx_goldTaxValue->text = Format("黄金税收：{0:N0}<size=24>/秒</size>", city.gold_tax);
    tx_ArmyNumValue->text = Format("派驻士兵：{0:N0}<size=24>人</size>", city.req_soldier_num);
    tx_ppfValue->text = Format("民心增加：{0:N0}<size=24>%</size>", ppf * 100);
    // Without an empire nobody collects taxes.
    const bool isTaxed = EmpUser::IsStart();
    // The whole parent of each tax text is switched, and the panel's height differs by 140 to
    // match.
    for (const Ref<Text> &tax : {tx_foodTaxValue, tx_goldTaxValue}) tax->object->Parent()->SetActive(isTaxed);
    contentSuccessObj->GetRect()->SetHeight(isTaxed ? TaxedHeight : UntaxedHeight);
    ShowPanel(contentSuccessObj);
}

void CityGameOverController::DisplayFailed() {
    // With 90000 wanted and only 50000 in stock, the enemy takes 50000.
    gold = Loot(Random::Range(80000, 100000), EmpResource::GoldRealValue());
    food = Loot(Random::Range(70000, 100000), EmpResource::FoodRealValue());
    // Of 1000 soldiers, some 300 to 800 fall.
    const int fallen = ToInt(Random::Range(0.3f, 0.8f) * float(city.soldier_num));
    // The kept city is changed as well as the stored row, so a replay marches on it with the
    // soldiers that remain.
    city.soldier_num = std::max(city.soldier_num - fallen, 0);
    EmpCity::Update(city);
    DefenseLevel::Lose(gold, food);
    EmpResourceUseHelper::ReduceWorkingSoldier(float(fallen));

    tx_loseArmyNumValue->text = Format("牺牲士兵：{0:N0}<size=24>（人）</size>", fallen);
    tx_loseGoldValue->text = Format("被抢军饷：{0:N0}<size=24>（黄金）</size>", gold);
    tx_loseFoodValue->text = Format("被抢军粮：{0:N0}<size=24>（粮食）</size>", food);
    ShowPanel(contentFailedObj);
}

// ---- The reward

Spoils CityGameOverController::Reward() const {
    // Packs the amounts that Display has settled; before that they do not belong to this battle.
    return {.source = SpoilsSource::City,
            .level_id = DefenseLevel::DefCurrentLevelId,
            .city_id = city.city_id,
            .gold = gold,
            .food = food,
            .ppf = ppf};
}

void CityGameOverController::OnRewardGetDouble() { ReceiveAfterVideo(AdUserActionType::DefenseReward, Doubled); }

void CityGameOverController::OnAdFinished() { Receive(Doubled); }

void CityGameOverController::DisplayMain(bool isMultiple) {
    // After a defeat gold and food hold the losses, so 0 is shown instead. After a victory, 500
    // gold with an expand of 2 shows as 1000.
    const int getGold = isSuccess ? gold * expand : 0, getFood = isSuccess ? food * expand : 0;
    ShowClosing("第{0}城");
    // A defeat leads on to the next attempt, from which there is a way home as well.
    homeObj->SetActive(isSuccess);
    tx_takeGoldSucessed->text = Format("已获取黄金：{0}", getGold);
    tx_takeFoodSucessed->text = Format("已获取粮食：{0}", getFood);
    tx_mainTip->text.clear();
    // Without a multiplied reward the plain texts above stay; otherwise the same lines are counted
    // up from 0.
    if (!isMultiple) return;
    CountUp(tx_takeGoldSucessed, "已获取黄金：{0}", 0, getGold, 2);
    CountUp(tx_takeFoodSucessed, "已获取粮食：{0}", 0, getFood, 2);
    CountUp(tx_mainTip, "膨胀了{0}倍 ", 0, expand, 0.5f);
}

// ---- The ways on

void CityGameOverController::OnNext() {
    // When there is no next city, the press does nothing.
    if (const std::optional<EmpCity> next = EmpCity::NextCity()) March(*next, RecaptureReason::Next);
}

void CityGameOverController::OnReplay() {
    // The old battle is cleared before marching, because March may enter the level at once.
    ForgetBattle();
    March(city, RecaptureReason::Failed);
}

void CityGameOverController::March(const EmpCity &target, RecaptureReason reason) {
    // The recapture dialog needs both a filled link to the court and a started empire; lacking
    // either, the level is entered directly.
    if (!courtLink.showRecapture.IsFilled() || !EmpUser::IsStart()) {
        EnterLevel(target.lv);
        return;
    }
    OnClose();
    courtLink.showRecapture(target, reason);
}

}  // namespace Orvane::Game::Lumbrell::Defence
