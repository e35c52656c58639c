/*
 * Works out what a city lacks for its battle and equips an army to match. The constructor fixes
 * the shortfalls once; the checks and the price then compare them with the purse as it stands at
 * each call. Send recruits, pays and dispatches in that order, and finally has Supply write the
 * result to the city's record.
 */
#include "court/ui/war/Expedition.h"

#include <algorithm>

#include "data/modes/CourtTypes.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/records/Narration.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicOfficerController.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

constexpr BlockOfficerType Commandant = BlockOfficerType::GongTaiWei;

// Has the grand commandant found the army or enlarge it.
void Recruit() {
    Narrate("准备出战,发现士兵不足！");
    LogicOfficerController::UseingOfficer(Commandant);
    Narrate("准备挑选精兵良将！");
    TaskPolicySoldierHelper::RaiseSoldiers();
}

// The random part of a supply that reaches the city.
int Arriving(float amount) {
    // Of 1000 grain, between about 300 and 600 arrives.
    constexpr float Least = 0.3f, Most = 0.6f;
    return ToInt(Random::Range(Least, Most) * amount);
}

}  // namespace

// A surplus counts as no need: 800 soldiers where 500 are required give 0, not -300.
Expedition::Expedition(const EmpCity &city)
    : city_id(city.city_id), soldiers(std::max(0, city.req_soldier_num - city.soldier_num)),
      food(float(std::max(0, city.req_food - city.food))), gold(float(std::max(0, city.req_gold - city.gold))) {}

bool Expedition::IsAffordable() const {
    return EmpResource::GoldRealValue() >= gold && EmpResource::FoodRealValue() >= food;
}

bool Expedition::IsManned() const { return EmpResourceHelper::SoldierRealValue() >= float(soldiers); }

// Raising soldiers enters the price only while they are short; gold and food are added in either
// case.
Price Expedition::WholePrice() const {
    return (IsManned() ? Price() : TaskPolicySoldierHelper::PriceOfSoldiers()).Pay(gold, food);
}

bool Expedition::Send() const {
    // Both answers are taken before recruiting and paying change the purse, so the result tells
    // how things stood at the start.
    const bool isManned = IsManned(), isReady = isManned && IsAffordable();
    ProcessRecorder::Clean();
    if (!isManned) Recruit();
    else if (!isReady) Narrate("准备带兵收复城池！");
    Narrate(Format(isManned ? "筹备军饷军粮:黄金{0},粮食{1}！" : "挑拨军费军饷黄金{0},粮食{1}！",
                   Utils::FamatNumber0(gold), Utils::FamatNumber0(food)));
    LogicFinanceController::Pay(isReady ? FinanceType::DefenceGame : FinanceType::SoldierPay, Commandant, gold, food);
    // Read anew, because Recruit may have added soldiers. With 500 needed and 300 at hand, 300 go.
    const int sent = std::min(soldiers, ToInt(EmpResourceHelper::SoldierRealValue()));
    EmpResourceUseHelper::SendingSoldier(float(sent));
    Narrate("已完成准备工作！等候命令！");
    Supply(sent);
    return isReady;
}

void Expedition::Supply(int sent) const {
    // The record is fetched afresh by its number, as only that was kept; value() throws if there
    // is none.
    EmpCity city = EmpCity::GetCity(city_id).value();
    city.soldier_num += sent;
    city.food = Arriving(soldiers > 0 ? food : float(city.req_food));
    city.gold = Arriving(soldiers > 0 ? gold : float(city.req_gold));
    EmpCity::Update(city);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
