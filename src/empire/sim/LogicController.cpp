/*
 * Advances the economy step by step: Process feeds the people, brings in taxes, lets people and
 * troops grow, and saves the user at the end. The other functions draw battle outcomes, ask for
 * due debts, run policies and raise the civilisation. No state is kept here between calls; all of
 * it sits in the user, resource and task records, and stock changes go mostly through
 * LogicFinanceController.
 */
#include "empire/sim/LogicController.h"

#include <algorithm>
#include <cmath>
#include <string_view>
#include <vector>

#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/CourtHooks.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallTask.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/PlainNumber.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicDebitController.h"
#include "empire/sim/LogicEventController.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicLandController.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "engine/time.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// Adds what the people grow to their store and takes what they need, as long as there is something to take.
void FeedPeople(float seconds) {
    const float surplus = seconds * LogicAgroProductivityController::GetFoodProduction() -
                          seconds * LogicAgroProductivityController::GetFoodNeed();
    // A deficit is applied in full while the store is above 0, so the last one can ask for more
    // than is left: 50 in store and a need of 200 gives -150. After that only a surplus changes
    // the store.
    if (surplus >= 0 || LogicFinanceController::FoodStore() > 0) LogicFinanceController::AddFoodStore(surplus);
}

// Brings the grain tax in.
void CollectFood(float seconds) {
    const float food = seconds * EmpResourceHelper::FoodTaxing();
    // Without a tax nothing is earned, and a negative one must not draw grain out of the treasury.
    if (food <= 0) return;
    LogicFinanceController::EarnFood(FinanceType::TaxFood, food);
}

// Brings the gold tax in, as far as the people make gold, and leaves them the rest.
void CollectGold(float seconds) {
    const float made = LogicLandController::GetGoldProduction();
    const float tax = EmpResourceHelper::GoldTaxing();
    if (made > tax) LogicFinanceController::AddGoldStore(made - tax);
    // If the people make 80 a second and the tax is 100, two seconds bring 160, not 200.
    const float gold = seconds * std::min(made, tax);
    if (gold <= 0) return;
    LogicFinanceController::EarnGold(FinanceType::TaxGold, gold);
}

// Lets the people grow, or dwindle down to nobody.
void GrowPeople(float seconds) {
    // The loss stops at the number of people there are: 100 people at -30 a second over 5 seconds
    // lose 100, not 150.
    const float people = std::max(seconds * EmpResourceHelper::PopulGrow(), -EmpResourceHelper::PopulValue());
    if (people == 0) return;
    EmpResourceHelper::AddPopulGrow(people);
}

// Adds the whole men of a growing troop.
void GrowTroop(float growth, void (*add)(float)) {
    // The fraction is dropped, not carried over to the next step, so slow growth in short steps
    // may add nobody. Negative growth is ignored as well: a troop does not shrink here.
    const int men = ToInt(growth);
    if (men <= 0) return;
    add(float(men));
}

// What the loser of a war gives up of a stock: the less he has, the larger the share.
float Ceded(float held) {
    // Both limits belong to the harsher band: 20000 loses 4000 to 6000, 10000 loses 3000 to 5000,
    // and 5000 or less is lost whole.
    if (held > 10000) return held * Random::Range(0.2f, 0.3f);
    return held > 5000 ? held * Random::Range(0.3f, 0.5f) : held;
}

// Cedes land and gold after a lost war.
BattleInfo LoseWar(int people) {
    // Drawn once and kept, since Ceded is random and a second call would give other figures than
    // those logged, taken and returned. The people are only passed through to the result.
    const BattleInfo loss{
        .gold = Ceded(EmpResource::GoldValue()), .area = Ceded(EmpResourceHelper::LandValue()), .popul = people};
    HallHistory::Add(HistoryType::BattlefieldFailed,
                     Format("出兵战斗失败，赔偿割让土地{0}黄金{1}", PlainNumber(loss.area), PlainNumber(loss.gold)));
    EmpResourceUseHelper::UseLand(loss.area);
    // OfficerTask is not a direct payment in PayGold, so corruption can take more from the
    // treasury than the loss that is reported.
    LogicFinanceController::PayGold(FinanceType::OfficerTask, BlockOfficerType::GongTaiWei, loss.gold);
    return loss;
}

}  // namespace

void LogicController::Process(float totalSeconds) {
    constexpr int LongestCatchUp = 10;
    // A last save an hour ago counts as 10 seconds, and a clock that was set back counts as 0.
    const float seconds = totalSeconds >= 0
                              ? totalSeconds
                              : float(std::clamp(TimeHelper::GetTimeStamp10() - EmpUser::Updated(), 0, LongestCatchUp));
    // The people eat before they grow, so this step's need rests on the population it began with.
    FeedPeople(seconds);
    CollectFood(seconds);
    CollectGold(seconds);
    GrowPeople(seconds);
    GrowTroop(seconds * EmpResourceHelper::SoldierGrow(), EmpResourceHelper::AddSoldierGrow);
    GrowTroop(seconds * EmpResourceHelper::GuarderGrow(), EmpResourceHelper::AddGuarderGrow);
    EmpUser::Update();
}

BattleInfo LogicController::OnBattleResult(bool isSuccessed, bool isToWar) {
    if (isSuccessed) {
        // Gold and food are only returned; even after a war nothing here adds them to the stocks.
        const BattleInfo spoils{.gold = Random::Range(20000.f, 200000.f),
                                .food = Random::Range(50000.f, 200000.f),
                                .popul = Random::Range(5000, 500000)};
        if (isToWar) LogicFinanceController::EarnPopul(FinanceType::PopulBattleRefugee, spoils.popul);
        return spoils;
    }
    const int people = Random::Range(5000, 100000);
    if (isToWar) return LoseWar(people);
    // Outside a war the figures are drawn without regard to what is owned, and no stock is
    // touched.
    return {.gold = float(Random::Range(500000, 1000000)),
            .area = float(Random::Range(20000, 100000)),
            .food = float(Random::Range(500000, 1000000)),
            .popul = people};
}

void LogicController::DueDebit() {
    const std::vector<HallDebitHistory> debts = HallDebitHistory::GetDueDebits();
    for (const HallDebitHistory &debt : debts) LogicEventController::DebtPaymentComeOn(debt);
    // The task is started once for the whole list, not for each debt.
    if (!debts.empty()) TaskHelper::OnDueDebitStart(LogicDebitController::DueDebtTask);
}

void LogicController::CheckPolicys() {
    for (HallTaskPolicy &policy : HallTaskPolicy::GetPolicysProgress()) HallTaskPolicy::OnProgress(policy);
}

float LogicCivilizationController::GetCivil(TaskType taskType, OfficerTaskType) {
    constexpr float FirstGain = 0.1f, Fading = 0.3f;
    // Other tasks get 0.1 back, though the user's civilisation stays as it was.
    if (taskType != TaskType::WorshipSystem) return FirstGain;
    const int before = HallTask::GetTaskByTaskType(taskType).value_or(HallTask()).num;
    // With 0, 1 and 2 worships before, the gain is 0.1, 0.03 and 0.009. The count is only read
    // here; unless it is raised elsewhere, the gain does not fade.
    const float gain = FirstGain * std::pow(Fading, float(before));
    EmpUser::Data().civil += gain;
    EmpUser::Update();
    return gain;
}

float LogicMilitaryController::GetPower() { return EmpUser::Data().pow; }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
