#include "empire/sim/GrainTax.h"

#include <algorithm>
#include <optional>

#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/maths.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::GrainTax {

namespace {

constexpr OfficerTaskType DecreePolicy = OfficerTaskType::PolicyTaxIncreaseIncome;

// Whether the last decree stored no rate. Those of earlier versions did not, and they carry no date.
bool IsRateStale() {
    const std::optional<HallTaskPolicy> decree = HallTaskPolicy::GetPolicy(DecreePolicy);
    return decree && decree->lv > 0 && decree->play_at == 0;
}

// Stores a rate, and dates the decree that it belongs to.
void StoreDecreed(float rate) {
    EmpUser::SetTaxRate(rate);
    std::optional<HallTaskPolicy> decree = HallTaskPolicy::GetPolicy(DecreePolicy);
    if (!decree) return;
    decree->play_at = TimeHelper::GetTimeStamp10();
    HallTaskPolicy::Update(*decree);
}

}  // namespace

float Rate() {
    if (EmpResourceHelper::FoodTaxing() <= 0) return 0;
    return IsRateStale() ? Share() : EmpUser::TaxRate();
}

float Share() {
    // The simulation's production is the tax itself once there is one, so no share can be taken of it.
    const float harvest = LogicAgroProductivityController::ResetFoodGrow();
    return harvest > 0 ? EmpResourceHelper::FoodTaxing() / harvest : 0;
}

bool DoesLevyStarve() {
    using namespace LogicAgroProductivityController;
    const float eatenOfStore = (GetFoodNeed() - GetFoodProduction()) * float(GameController::TicksInMonth());
    return GetHungerRate(true) > FamineRate && LogicFinanceController::FoodStore() - Levy < eatenOfStore;
}

void Decree(float share) {
    EmpResource grain = EmpResource::Get(BlockPropType::MainFood).value();
    grain.grow = LogicAgroProductivityController::ResetFoodGrow() * share;
    EmpResource::Update(grain);
    HallTaskPolicy::Activation(DecreePolicy);
    StoreDecreed(share);
    TaskHelper::FiscalDeficitTask();
}

float Raise() {
    constexpr float Step = 0.1f;
    const float rate = Rate() + Step;
    EmpUser::SetTaxRate(rate);
    const int more = ToInt(LogicAgroProductivityController::GetFoodProduction() * rate);
    LogicFinanceController::TaxFoodGrow(more);
    return float(more);
}

float Cut() {
    // What is left of a rate by rounding alone would be a tax still, and a taxed people grows nothing for itself.
    // Nor does it while the tax is one that they would be told is 0 a second.
    constexpr float Step = 0.05f, Noise = 1e-4f, LeastTold = 0.5f;
    const float lowered = Rate() - Step, rate = lowered > Noise ? lowered : 0;
    const float left = LogicAgroProductivityController::GetFoodProduction() * std::min(rate, 1.f);
    const float tax = left < LeastTold ? 0 : left;
    EmpUser::SetTaxRate(tax > 0 ? rate : 0);
    LogicFinanceController::TaxFoodGrowReset(tax);
    return tax;
}

void Repair() {
    // Earlier versions took from a tax that had been abolished.
    if (EmpResourceHelper::FoodTaxing() < 0) LogicFinanceController::TaxFoodGrowReset(0);
    if (IsRateStale()) StoreDecreed(Rate());
    else if (Rate() != EmpUser::TaxRate()) EmpUser::SetTaxRate(Rate());
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::GrainTax
