/*
 * Works out per second what the people grow and need, from population, yield, workforce and taxes,
 * and turns the gap into hunger. Nothing is cached, so each result follows the current records.
 * BeRobbed alone changes something: it lowers the people's stores through LogicFinanceController
 * and logs the raid.
 */
#include "empire/sim/LogicAgroProductivityController.h"

#include <algorithm>
#include <cmath>

#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/HallHistory.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicLandController.h"
#include "engine/format.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicAgroProductivityController {

namespace {

// What the people harvest of a yield.
float Harvest(float yield) { return EmpUser::Productivity() * yield * LogicLandController::WorkForce(); }

}  // namespace

float GetFoodNeed() {
    return EmpResourceHelper::PopulValue() * AppConfig::FoodConsumption() + EmpResourceHelper::FoodTaxing();
}

float EatenInMonth() {
    return EmpResourceHelper::PopulValue() * AppConfig::FoodConsumption() * float(GameController::TicksInMonth());
}

// With a tax of 300 and 200 eaten, this gives 300 and GetFoodNeed 500, so the 200 must come out of
// the store.
float GetFoodProduction() {
    return EmpResourceHelper::FoodTaxing() > 0 ? EmpResourceHelper::FoodTaxing() : ResetFoodGrow();
}

float ResetFoodGrow() { return Harvest(LogicLandController::PerSecondFoodYield()); }

float GetFoodProduction(float land) { return Harvest(LogicLandController::YieldOf(land)); }

float GetHungerRate(bool isReal) {
    constexpr float Unnoticed = 0.01f;
    if (!isReal && LogicFinanceController::FoodStore() > 0) return 0;
    // Without people or a tax the need is 0, and the division below must not be reached.
    if (GetFoodNeed() <= 0) return 0;
    const float lack = 1 - GetFoodProduction() / GetFoodNeed();
    // 300 grown of 500 needed gives 40; a surplus makes the lack negative and ends as 0.
    return lack < Unnoticed ? 0 : std::min(lack, 1.f) * 100;
}

// Exactly 10 still counts as famine, and any grain in store ends it.
bool IsFamineOver() { return GetHungerRate(false) < FamineRate; }

void BeRobbed(const std::string &country) {
    constexpr float Hidden = 2000;
    // A store below 0 counts as empty, so a raid cannot raise it.
    const float store = std::max(LogicFinanceController::FoodStore(), 0.f);
    const float food = std::min(std::abs(Hidden - store), store);
    const float gold = std::max(LogicFinanceController::GoldStore(), 0.f);
    LogicFinanceController::AddFoodStore(-food);
    LogicFinanceController::AddGoldStore(-gold);
    HallHistory::Add(HistoryType::Log, Format("老百姓被{0}强盗洗劫一空,被抢走粮食{1},黄金{2}", country,
                                              Utils::FamatNumber0(food), Utils::FamatNumber0(gold)));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicAgroProductivityController
