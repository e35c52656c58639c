/*
 * Keeps the counters of the top bar current and turns elapsed time into requests for energy. Each
 * physics step rewrites the counters; about once a second the energy is looked at too. That look
 * reads the stored time of the last point, asks TopUIHelper for the points that are due and writes
 * the time left. A failed request does not advance the stored time here, so its points stay due.
 */
#include "hero/campaign/TopUIController.h"

#include <cstdlib>

#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "engine/draw.h"
#include "engine/format.h"
#include "foundation/util/TimeHelper.h"
#include "foundation/util/Utils.h"
#include "hero/battle/GameController.h"
#include "hero/campaign/TopUIHelper.h"
#include "hero/daily/GoldInfoController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(TopUIController, "Hero.TopUIController");

namespace {

constexpr int Minute = 60;

// Writes a counter, if the bar has it.
void Write(const Ref<Text> &counter, const std::string &text) {
    if (counter) counter->text = text;
}

}  // namespace

void TopUIController::PhysicsStep() {
    // Past BossAppear the whole bar stands still, counters and energy clock alike.
    if (GameController::Status() > GameStatus::BossAppear) return;
    Display();
    timeCount += Time::Delta();
    if (timeCount < 1) return;
    timeCount = 0;
    if (EmpResource::EnergyRealValue() < float(energyMax)) UpdateEnergy();
    else Write(tx_countdown, "");
}

void TopUIController::Display() {
    Write(tx_energyValue, Format("{0:N0}", EmpResource::EnergyValue()));
    Write(tx_goldValue, Utils::FamatNumber(std::trunc(EmpResource::GoldValue())));
    Write(tx_keyValue, Format("{0}", ToInt(EmpResource::GoldKeyValue())));
    Write(tx_bookValue, Format("{0}", ToInt(EmpResource::GetRealValue(BlockPropType::MainBookWar))));
}

// The default of 20 minutes gives 1200 seconds. The floor of 1 keeps the division in
// UpdateEnergyValue from having a zero divisor.
int TopUIController::Interval() const { return std::max(1, ToInt(energyIncrementTime * Minute)); }

void TopUIController::UpdateEnergy() {
    const int now = TimeHelper::GetTimeStamp10();
    // The stored time lies in the future after the clock was set back.
    if (EmpResource::EnergyUpdateTime() > now) EmpResource::SetEnergyUpdateTime(now);
    energy_updated_at = EmpResource::EnergyUpdateTime();
    if (energy_updated_at + Interval() < now) UpdateEnergyValue();
    DisplayEnergyCountDownLable(energy_updated_at + Interval(), now);
}

void TopUIController::UpdateEnergyValue() {
    const int now = TimeHelper::GetTimeStamp10();
    if (EmpResource::EnergyRealValue() >= float(energyMax) || !EmpUser::IsRegistered()) return;
    // One request at a time, and a minute's rest after a failure. The absolute difference also
    // ends the rest when the clock has been set back by a minute or more.
    if (TopUIHelper::IsAdding() || std::abs(now - failedAt) < Minute) return;
    // After 3000 seconds at an interval of 1200, 2 points are due; the fraction does not count. A
    // long absence is capped at Energy::Full.
    const int due = std::clamp((now - energy_updated_at) / Interval(), 1, Energy::Full);
    TopUIHelper::ActiveAddEngrgy(due, [](bool isAdded) {
        // failedAt is static, so the rest holds even if another bar has replaced this one, and the
        // callback needs no reference to the bar.
        if (!isAdded) failedAt = TimeHelper::GetTimeStamp10();
    });
}

void TopUIController::DisplayEnergyCountDownLable(int next_updated_at, int now_at) {
    const int left = next_updated_at - now_at;
    // 125 seconds give 02:05; beyond an hour the minutes simply run on, so 3700 seconds give
    // 61:40.
    Write(tx_countdown, left > 0 ? Format("{0:D2}:{1:D2}", left / Minute, left % Minute) : "");
}

void TopUIController::OnGetGold() { GoldInfoController::Get()->Show(); }

Vec2 TopUIController::GoldPos(bool isWorld) {
    if (!instance || !instance->tf_goldPos) return {};
    const Vec2 place = instance->tf_goldPos->Position();
    return isWorld ? Camera::CanvasToWorld(place) : place;
}

Vec2 TopUIController::UIScreenToWorldPoint(Vec2 uiPostion) { return Camera::ScreenToWorld(uiPostion); }

}  // namespace Orvane::Game::Lumbrell::Hero
