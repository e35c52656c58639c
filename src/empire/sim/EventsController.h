// Random events from the catalogue. Nothing in play sends them.
#pragma once

#include "empire/CourtHooks.h"
#include "empire/records/RecordTypes.h"
#include "engine/object.h"
#include "foundation/util/CourtStatus.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::EventsController {

// Hands the intelligence officer a foreign war.
inline void PlayGameOver(GameStatus) { memorialHooks.addRandomEvent(EventType::ForeignWar, false); }

// Has a drought reported every six seconds, until the court stops playing.
inline Routine CheckEvents() {
    constexpr float Seconds = 6;
    while (CourtStatus::Get() < GameStatus::Reporting) {
        memorialHooks.addRandomEvent(EventType::NaturalDrought, true);
        co_await Seconds;
    }
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::EventsController
