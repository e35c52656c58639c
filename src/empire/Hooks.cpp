// What the folders below want of the empire.
#include <optional>
#include <vector>

#include "app/menus/TrainInfoController.h"
#include "data/ModeServices.h"
#include "data/modes/CourtTypes.h"
#include "data/player/EmpUser.h"
#include "data/purse/BlockPropType.h"
#include "empire/army/DefencePropAbility.h"
#include "empire/army/DefenceSoldier.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/HallTaskMiner.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/OfficerHelper.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicLandController.h"
#include "empire/sim/LogicOfficerController.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "engine/hook.h"
#include "foundation/ModeHooks.h"
#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// The goods that the open order to the miners asks for.
std::optional<HallTaskMiner::Items> MinerOrder() {
    // No open order gives an empty optional, which a caller can tell from an order whose item list
    // is empty.
    const auto order = HallTaskMiner::GetTask();
    if (!order) return {};
    return HallTaskMiner::GetTaskMinerItemList(order->datas);
}

// How far an office is with one of its duties.
std::optional<ModeServices::OfficerTask> Duty(BlockOfficerType office, OfficerTaskType kind) {
    // An office without this duty gives an empty optional, not a progress of 0. IsArmyFounded
    // depends on that difference.
    const auto duty = HallOfficerTask::GetTask(office, kind);
    if (!duty) return {};
    return ModeServices::OfficerTask{duty->finish_num, duty->status};
}

// The policies that bring more food.
std::vector<ModeServices::Policy> FoodPolicies() {
    std::vector<ModeServices::Policy> policies;
    // Only the kind and the name of each policy are passed on, so the folders below need not know
    // the empire's own record type.
    for (const HallTaskPolicy &policy : HallTaskPolicy::GetFoodIncreaseTaskPolicy())
        policies.push_back({policy.officer_task_type, policy.name});
    return policies;
}

// What the treasury gains or loses in a month. Without an empire it neither earns nor pays.
std::optional<ModeHooks::MonthlyBalance> Balance() {
    // Asked before the sums are done, so no balance is worked out for an empire that does not
    // exist. The caller gets an empty optional, not a balance of zero.
    if (!EmpUser::IsStart()) return {};
    const FinanceBalancePayment balance = LogicFinanceController::FinanceBalance();
    return ModeHooks::MonthlyBalance{balance.gold_result, balance.food_result};
}

// Whether the army has been founded.
bool IsArmyFounded() {
    const auto duty = Duty(BlockOfficerType::GongTaiWei, OfficerTaskType::GongTaiweiTaskFoundArmy);
    // The row checks make the founding duty start with status -1, so a new empire counts as having
    // no army. Any status from 0 up counts as founded, and a missing duty does not.
    return duty && duty->status >= 0;
}

}  // namespace

// ---- The defence's records
FILL(ModeServices::defenceLevelId, [](int level) { DefenseLevel::DefCurrentLevelId = level; });
// A lambda stands where the hook's call differs from the empire's, here because a field is set.
// Where the two fit, the function itself is handed over.
FILL(ModeServices::restartDefenceLevel, DefenseLevel::Restart);
FILL(ModeServices::idleSoldiers, DefenceSoldier::Free);
// The hook deals in whole gold while the level's purse takes a float.
FILL(ModeServices::addLevelGold, [](int gold) { DefenseLevel::AddGold(float(gold)); });
FILL(ModeServices::resetLevelItems, DefenseLevel::ResetItems);
// Adds to the count the kind already has in the level, so repeated grants pile up.
FILL(ModeServices::addLevelItem, [](BlockPropType kind, int count) { DefenseLevel::items[kind] += count; });
FILL(ModeServices::activateAbility, DefencePropAbility::PropAbilityActivation);

// ---- The court's records
FILL(ModeServices::landChanged, [] { LogicLandController::Init(false); });
FILL(ModeServices::minerOrder, MinerOrder);
FILL(ModeServices::minerOrderDone, HallTaskMiner::DoneUpdateTask);
// Only the number of cities crosses over, not the rest of the result.
FILL(ModeServices::controlledCities, [] { return EmpCity::GetControlCity().count; });
// Turns the optional city into a yes or no; which city it is stays in the empire.
FILL(ModeServices::hasCityToWin, [] { return EmpCity::GetNotActivatedCity().has_value(); });
// Duty serves both as this hook and as the lookup inside IsArmyFounded, so a change to what it
// returns reaches both.
FILL(ModeServices::officerTask, Duty);
FILL(ModeServices::foodIncreasePolicies, FoodPolicies);
FILL(ModeServices::officeTitle, OfficerHelper::GetOfficerFullName);
FILL(CourtStatus::onGameover, GameController::OnGameover);

// ---- The treasury
FILL(ModeServices::payFood, [](FinanceType type, BlockOfficerType office, float amount) {
    // Food and gold payments keep the hook's order of kind, office and amount.
    LogicFinanceController::PayFood(type, office, amount);
});
FILL(ModeServices::payGold, [](FinanceType type, BlockOfficerType office, float amount) {
    LogicFinanceController::PayGold(type, office, amount);
});
FILL(ModeServices::earnGold, [](FinanceType type, BlockOfficerType office, float amount) {
    // EarnGold takes the amount before the office, the other way round from the two payments. A
    // call with (type, office, 500) has to arrive as (type, 500, office).
    LogicFinanceController::EarnGold(type, amount, office);
});
// An empty optional from Balance reaches the caller unchanged, so it must be tested before the
// gold and food are read.
FILL(ModeHooks::financeBalance, Balance);

// ---- The soldiers' training
FILL(TrainInfoController::army.useOfficer, [] { LogicOfficerController::UseingOfficer(BlockOfficerType::GongTaiWei); });
// Reads the duty anew at each call, so the answer follows the stored status without a flag that
// could go stale.
FILL(TrainInfoController::army.isFounded, IsArmyFounded);
FILL(TrainInfoController::army.farmersToSoldiers, [] { TaskPolicySoldierHelper::PolicyFarmerToSoldier(); });
// The hook takes no arguments, so both choices of FoundArmy are settled here for each call from
// the training screen.
FILL(TrainInfoController::army.foundArmy, [] { TaskPolicySoldierHelper::FoundArmy(true, false); });

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
