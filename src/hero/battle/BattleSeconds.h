// A routine's wait in battle time, which stands still behind a pause, an offer or a result.
#pragma once

#include "engine/routine.h"
#include "engine/time.h"
#include "hero/battle/BattleStatus.h"

namespace Orvane::Game::Lumbrell::Hero {

// Waits until the battle has run for so long, to the nearest frame; it ends in a frame in which the battle runs.
inline Routine BattleSeconds(float seconds) {
    for (;;) {
        co_await NextFrame{};
        if (!BattleStatus::IsRunning()) continue;
        seconds -= Time::Delta();
        if (seconds < Time::Delta() / 2) co_return;
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
