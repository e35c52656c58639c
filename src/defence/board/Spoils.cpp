#include "defence/board/Spoils.h"

#include <utility>

#include "data/player/EmpUser.h"
#include "empire/Db.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/EmpCity.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::Defence {

RECORD(Spoils);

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
    won.gold_reward = spoils.gold * times;
    won.food_reward = spoils.food * times;
    EmpCity::Update(won);
    const FinanceType source = times > 1 ? FinanceType::WarRewardDouble : FinanceType::WarReward;
    DefenseLevel::Take(won.gold_reward, won.food_reward);
    Treasury::EarnLand(source, float(won.land));
    Treasury::EarnPopul(source, won.popul_num);
    ZurezaDeru::LogicPopularFeelingController::PPF(ZurezaDeru::TaskType::Empty, spoils.ppf);
}

// Makes a level the current one, and gives the one before.
int ChooseLevel(int level) {
    const int before = std::exchange(DefenseLevel::DefCurrentLevelId, level);
    DefenseLevel::CurrentLevelData();
    return before;
}

}  // namespace

void Spoils::Pay(int times) const {
    Db().Execute("DELETE FROM Spoils WHERE id = ?", id);
    switch (source) {
    case SpoilsSource::Challenge: return PayChallenge(*this, times);
    case SpoilsSource::Level: return PayLevel(*this, times);
    case SpoilsSource::City: return PayCity(*this, times);
    }
}

void Spoils::PayUnclaimed() {
    for (const Spoils &spoils : Db().List<Spoils>("SELECT * FROM Spoils ORDER BY id")) {
        EmpUser::Init();
        const int chosen = ChooseLevel(spoils.level_id);
        spoils.Pay(1);
        ChooseLevel(chosen);
        Toast::Show("上次未领的奖赏已入国库！", 3);
    }
}

}  // namespace Orvane::Game::Lumbrell::Defence
