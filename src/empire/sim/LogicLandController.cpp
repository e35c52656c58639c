/*
 * Derives the farmed area and the grain yield from the empire's land, its people and the player's
 * data. Yield and workforce share are kept in Court(), where PerSecondFoodYield and WorkForce find
 * them. Those two work a value out only when none above 0 is stored, so after a change of land or
 * people the old figures stay until Init or GetWorkForce runs.
 */
#include "empire/sim/LogicLandController.h"

#include <algorithm>

#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/CourtState.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicLandController {

namespace {

constexpr float MuPerSquareKilometre = 1500, DaysPerYear = 360;

// The people who farm.
float Farmers() {
    constexpr float Share = 0.6f;
    return EmpResourceHelper::PopulValue() * Share;
}

}  // namespace

float GetMu(float land) { return land * MuPerSquareKilometre * EmpUser::LandUseRate(); }

float GetMu() { return GetMu(EmpResourceHelper::LandValue()); }

float GetWorkForce() {
    const float farmed = std::max(Farmers() * EmpUser::PerCapitaArableLand(), 0.f);
    // With 6000 亩 farmed out of 12000 the share is 0.5. Without land the comparison fails and the
    // share is 1, which also avoids dividing by zero.
    return Court().workForce = GetMu() > farmed ? farmed / GetMu() : 1;
}

float WorkForce() { return Court().workForce > 0 ? Court().workForce : GetWorkForce(); }

float YieldOf(float land) {
    // Spreads a year's yield over the seconds of 360 days. The workforce share does not enter
    // here.
    return GetMu(land) * EmpUser::Data().yield / (float(AppConstant::daySecond) * DaysPerYear);
}

float GetSecondFoodYield(bool isRefresh) {
    if (isRefresh) EmpUser::GetData();
    return YieldOf(EmpResourceHelper::LandValue());
}

float PerSecondFoodYield() {
    if (Court().perSecondFoodYield <= 0) Court().perSecondFoodYield = GetSecondFoodYield(false);
    return Court().perSecondFoodYield;
}

void Init(bool isRefresh) {
    // The yield comes first because it may refresh the player's data, which the share then uses;
    // GetWorkForce stores its own result.
    Court().perSecondFoodYield = GetSecondFoodYield(isRefresh);
    GetWorkForce();
}

float GetPerWorkMu() { return Farmers() > 0 ? GetMu() / Farmers() : 0; }

float GetPcal() { return EmpUser::Data().pcal; }

float GetGoldProduction() { return EmpResourceHelper::FoodTaxing(); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicLandController
