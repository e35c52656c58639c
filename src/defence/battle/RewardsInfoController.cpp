/*
 * Keeps a running tally of gold and food and sends coins flying to the gold counter. Two of the
 * public ways go through Drop, which tallies, books and shows each coin, and differ only in the
 * function that books. The third tallies and shows without booking. The tally is static, and both
 * Reset and the making of the object empty it.
 */
#include "defence/battle/RewardsInfoController.h"

#include "defence/CourtLink.h"
#include "defence/board/BoardHud.h"
#include "empire/army/DefenseLevel.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/draw.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ui/Timer.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(RewardsInfoController, "Defence.RewardsInfoController");

void RewardsInfoController::Created() {
    Dialog::Created();
    Reset();
}

void RewardsInfoController::Reset() {
    reward_golds = 0;
    reward_foods = 0;
}

void RewardsInfoController::Display(Vec3 position, float gold, float food, int num) {
    Drop(position, gold, food, num, [](float coinGold, float coinFood) {
        DefenseLevel::AddGold(coinGold);
        DefenseLevel::AddFood(coinFood);
    });
}

void RewardsInfoController::Display(Vec3 position, float gold, int num) {
    // Fetched before the first sum is added, because Created empties the tally if the object is
    // made here.
    const Ref<RewardsInfoController> self = Get();
    for (int i = 0; i < num; ++i) {
        reward_golds += gold;
        const Vec2 place = position.xy() + Vec2{Random::Range(-0.6f, 0.6f), Random::Range(-1.f, 1.f)};
        const float size = Random::Range(0.6f, 1.f);
        const float delay = Random::Range(0.2f, 0.5f);
        self->ShowCoin(place, size, delay, Random::Range(0.6f, 0.9f));
    }
}

void RewardsInfoController::DisplayOfficer(Vec3 position, float gold, float area, int num) {
    // The area goes into the food tally inside Drop, but is not booked.
    Drop(position, gold, area, num, [](float coinGold, float) {
        ZurezaDeru::LogicFinanceController::EarnGold(ZurezaDeru::FinanceType::Reward, coinGold);
    });
}

void RewardsInfoController::Drop(Vec3 position, float gold, float food, int num, void (*book)(float, float)) {
    constexpr int TallyPerLevel = 10;
    const Ref<RewardsInfoController> self = Get();
    for (int i = 0; i < num; ++i) {
        // A negative amount counts as positive. The amounts are for one coin, not for the whole
        // drop.
        reward_golds += std::abs(gold);
        reward_foods += std::abs(food);
        book(std::abs(gold), std::abs(food));
        const Vec2 place = position.xy() + Vec2{Random::Range(-0.6f, 0.6f), Random::Range(-0.2f, 0.3f)};
        const float size = Random::Range(0.2f, 0.5f);
        const float delay = Random::Range(3.3f, 3.5f);
        self->ShowCoin(place, size, delay, Random::Range(0.2f, 0.3f));
    }
    // Added once for each drop, to the tally alone. Four coins of 5 gold at level 3 book 20 and
    // tally 20 + 30 = 50.
    reward_golds += float(DefenseLevel::DefCurrentLevelId * TallyPerLevel);
}

void RewardsInfoController::ShowCoin(Vec2 place, float size, float delay, float seconds) const {
    const Ref<Object> coin = Instantiate(goldObj);
    coin->SetPosition(place);
    coin->SetLocalScale({size, size, 0});
    // The counter's place is asked for when the coin sets off, not when it drops. A coin from Drop
    // is gone after 3.5 to 3.8 seconds.
    Timer::Schedule(coin->Get<Sprite>(), delay,
                    [coin, seconds] { Tweens::Move(coin, GetGoldPos(), seconds).Done([coin] { Destroy(coin); }); });
}

Vec3 RewardsInfoController::GetGoldPos() {
    const GameSceneType game = AppConstant::gameType;
    if (game == GameSceneType::Zurezaderu) return Defence::courtLink.goldAnchor();
    if (game != GameSceneType::Defence && game != GameSceneType::Challenge) return {};
    return BoardHud::GetGoldPos(true);
}

}  // namespace Orvane::Game::Lumbrell
