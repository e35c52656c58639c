/*
 * Plays the bomb pickup: Bombing throws the bombs one by one as routines of their own, waits for
 * them to land and then deals the damage once through MonstersHelper. The thrown bombs are only
 * for show. Pickups that overlap share this controller and count themselves in bombings.
 */
#include "hero/weapons/MagicBombController.h"

#include "engine/tween.h"
#include "foundation/assets/BombEffects.h"
#include "hero/battle/BattleSeconds.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(MagicBombController, "Hero.MagicBombController");

namespace {

constexpr int Bombs = 6, LargestBurst = 3;
constexpr float Step = 60, Reach = 4;
constexpr float FlightSeconds = 0.5f, AfterBlast = 1, ShakeSeconds = 0.4f, ShakeStrength = 0.3f;

}  // namespace

void MagicBombController::Show(const DroppedBox &box, Vec3 position, int count) {
    if (count < 2) Show(position);
    else Run(Bombing(box.mbv, position));
}

void MagicBombController::Show(Vec3 position) { BombEffects::GetBombEffect(LargestBurst, position); }

Routine MagicBombController::Bombing(float mbv, Vec3 posBox) {
    ++bombings;
    for (int index = 0; index < Bombs; ++index) {
        // Counted from where the hero faces, the bombs go to -60, 0, 60, 120, 180 and 240 degrees,
        // a full ring.
        const Vec2 end = Volleys::Towards(posBox, PlayerController::Angle() + Step * float(index - 1), Reach);
        Run(Throw(posBox, end));
        co_await BattleSeconds(ShotGap);
    }
    // Lets the last bomb land before the blast.
    co_await BattleSeconds(FlightSeconds);
    PlaySound();
    Camera::Main()->Shake(ShakeSeconds, ShakeStrength);
    MonstersHelper::Bomb(mbv);
    co_await AfterBlast;
    // An earlier pickup must not destroy the controller under a later one.
    if (--bombings == 0) Destroy(object);
}

Routine MagicBombController::Throw(Vec2 start, Vec2 end) {
    const Ref<Object> bomb = Instantiate(weaponPrefab);
    // The ratio stays below 1, so the burst is placed at the end point itself.
    for (float flown = 0; flown < FlightSeconds; flown += Time::Delta()) {
        bomb->SetPosition(Lerp(start, end, Eased(Ease::InOutQuad, flown / FlightSeconds)));
        co_await BattleSeconds(0);
    }
    BombEffects::GetBombEffect(LargestBurst, end);
    Destroy(bomb);
}

}  // namespace Orvane::Game::Lumbrell::Hero
