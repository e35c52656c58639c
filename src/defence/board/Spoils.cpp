#include "defence/board/Spoils.h"

#include <stdexcept>
#include <utility>

#include "data/player/EmpUser.h"
#include "data/purse/UnclaimedReward.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/EmpCity.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "engine/json.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace {

using ZurezaDeru::EmpCity;
using ZurezaDeru::FinanceType;
namespace Treasury = ZurezaDeru::LogicFinanceController;

// Pays for an attempt at the challenge.
void PayChallenge(const Spoils &spoils, int times) {
    Treasury::EarnGold(FinanceType::Challenge, float(spoils.gold * times));
    Treasury::EarnFood(FinanceType::Challenge, float(spoils.food * times));
    Treasury::EarnLand(FinanceType::Challenge, float(spoils.land * times));
}

// Pays for the current level, in which no city was at stake.
void PayLevel(const Spoils &spoils, int times) {
    DefenseLevel::Take(spoils.gold * times, 0);
    Treasury::EarnLand(FinanceType::DefenseLevelReward, float(spoils.land * times));
}

// Pays for the city of the current level.
void PayCity(const Spoils &spoils, int times) {
    EmpCity won = EmpCity::GetCity(spoils.city_id).value();
    won.gold_paid = spoils.gold * times;
    won.food_paid = spoils.food * times;
    EmpCity::Update(won);
    const FinanceType source = times > 1 ? FinanceType::WarRewardDouble : FinanceType::WarReward;
    DefenseLevel::Take(won.gold_paid, won.food_paid);
    Treasury::EarnLand(source, float(won.land));
    Treasury::EarnPopul(source, won.popul_num);
    ZurezaDeru::LogicPopularFeelingController::PPF(ZurezaDeru::TaskType::Empty, spoils.ppf);
}

// Makes a level the current one, and gives the one before.
int ChooseLevel(int level) {
    const int before = std::exchange(DefenseLevel::DefCurrentLevelId, level);
    if (before != level) DefenseLevel::CurrentLevelData();
    return before;
}

}  // namespace

void Spoils::Keep() { kept = UnclaimedReward::Keep(Payer, Json::Write(*this)); }

void Spoils::Pay(int times) const {
    if (kept != 0 && !UnclaimedReward::Take(kept)) return;
    if (source == SpoilsSource::Challenge) return PayChallenge(*this, times);
    // A video may end when another level has begun.
    const int chosen = ChooseLevel(level_id);
    if (source == SpoilsSource::City) PayCity(*this, times);
    else PayLevel(*this, times);
    ChooseLevel(chosen);
}

void Spoils::PayUnclaimed(const std::string &saved) {
    Spoils spoils;
    if (!Json::Read(saved, spoils)) throw std::runtime_error("the spoils cannot be read: " + saved);
    EmpUser::Init();
    spoils.Pay(1);
}

}  // namespace Orvane::Game::Lumbrell::Defence
