/*
 * Plays the gold sound once, then launches the coins from a routine that pauses between them.
 */
#include "hero/daily/Coins.h"

#include "engine/tween.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

constexpr int Coins = 8;
constexpr float FlightSeconds = 1, CoinGap = 0.1f;

}  // namespace

Routine PlayGold(Vec3 from, Vec3 endpoint, Ref<Object> dialog) {
    AudioController::PlayGold();
    for (int left = Coins; left > 0; --left) {
        const Ref<Object> coin = ResourcesController::GetGoldObj();
        coin->SetParent(dialog);
        coin->SetPosition(from);
        coin->SetLocalScale({1, 1, 1});
        // Flights overlap: the eighth coin starts after about 0.7 seconds and lands after about
        // 1.7. Each is destroyed on landing.
        Tweens::Move(coin, endpoint, FlightSeconds).Done([coin] { Destroy(coin); });
        co_await CoinGap;
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
