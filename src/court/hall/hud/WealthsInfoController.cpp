/*
 * Sends coins and bamboo slips flying and keeps the running worth of the coins. The three coin
 * methods add to static totals themselves and leave the moving picture to Toss, so the sums stand
 * before a coin has landed. Slips take a separate path through the static DisplayNote, which finds
 * the dialog by itself and orders the slips by one shared depth counter.
 */
#include "court/hall/hud/WealthsInfoController.h"

#include <cmath>

#include "court/hall/hud/UIController.h"
#include "empire/army/DefenseLevel.h"
#include "engine/time.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(WealthsInfoController, "ZurezaDeru.WealthsInfoController");

namespace {

// A random number of a range.
float Within(Vec2 range) { return Random::Range(range.x, range.y); }

// A random spot beside a place, within a range of heights above it.
Vec2 Beside(Vec2 place, Vec2 height) { return place + Vec2{Random::Range(-0.6f, 0.6f), Within(height)}; }

// What a prize adds for the level of the defence.
float LevelBonus() { return float(DefenseLevel::DefCurrentLevelId * 10); }

}  // namespace

// The totals are static and outlive a dialog, hence the reset; the slip depth z is left alone and
// goes on falling.
void WealthsInfoController::Created() {
    Dialog::Created();
    Reset();
}

Vec3 WealthsInfoController::SpotOnPile() {
    return UIController::BambooSlipPos() + Vec3(Random::Range(-0.3f, 0.3f), Random::Range(-0.2f, 0.2f), float(z));
}

void WealthsInfoController::DisplayNote(Vec3 pos, int num, bool isInitialize) {
    const Ref<WealthsInfoController> holder = Get();
    for (int count = 0; count < num; ++count) {
        const Ref<Sprite> slip = Make<Sprite>(holder->bambooSlipObj, holder->object);
        slip->picture = Random::Pick(holder->bambooSlips);
        // Each slip takes the next depth: starting from -1, three slips wait at -1, -2 and -3.
        slip->SetPosition({Beside(pos, {-1, -0.6f}), float(z--)});
        // The depth on the pile is read after the decrement above. A flying slip reads it only
        // when its wait ends, so slips dropped in the meantime count too.
        if (isInitialize) slip->SetPosition(SpotOnPile());
        else slip->After(Within({1, 2}), [slip] { Tweens::Move(slip->object, SpotOnPile(), Within({1.2f, 2})); });
    }
}

Ref<Sprite> WealthsInfoController::Toss(Vec3 pos, const Flight &flight) {
    const Ref<Object> coin = Instantiate(goldObj, object);
    const float size = Within(flight.size);
    coin->SetLocalPosition(Beside(pos, flight.height));
    coin->SetLocalScale({size, size, 0});
    // The coin exists only for this flight and is destroyed on arrival.
    Tweens::Move(coin, UIController::GoldPos(true), Within(flight.seconds)).Delay(Within(flight.delay)).Done([coin] {
        Destroy(coin);
    });
    return coin->Get<Sprite>();
}

void WealthsInfoController::DisplayReward(Vec3 pos, float reward_gold, int num) {
    for (int count = 0; count < num; ++count) {
        reward_golds += std::abs(reward_gold);
        Toss(pos, {{-0.2f, 0.3f}, {0.6f, 0.8f}, {1, 2}, {1.2f, 2}})->picture = Random::Pick(golds);
    }
    // Added once a call, not per coin: five coins of 20 at level 3 make 5 * 20 + 30 = 130.
    reward_golds += LevelBonus();
}

// Keeps the sign of the amount and adds no level bonus, unlike the other two coin methods.
void WealthsInfoController::Display(Vec3 pos, float reward_gold, int num) {
    for (int count = 0; count < num; ++count) {
        reward_golds += reward_gold;
        DefenseLevel::AddGold(reward_gold);
        Toss(pos, {{-1, 1}, {0.6f, 1}, {0.5f, 1.5f}, {0.6f, 0.9f}});
    }
}

void WealthsInfoController::DisplayOfficer(Vec3 pos, float reward_gold, float reward_area, int num) {
    for (int count = 0; count < num; ++count) {
        reward_golds += std::abs(reward_gold);
        reward_areas += std::abs(reward_area);
        Toss(pos, {{-0.2f, 0.3f}, {0.2f, 0.5f}, {3.3f, 3.5f}, {0.6f, 0.9f}});
    }
    reward_golds += LevelBonus();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
