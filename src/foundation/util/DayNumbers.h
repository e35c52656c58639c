// The numbers of the days to which a moment belongs. The game and its server count by the same ones.
#pragma once

#include <cmath>

#include "engine/maths.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::TimeHelper {

constexpr double DaySeconds = 86400;

// The play day of a moment in seconds since 1970. It changes at 12:00 UTC, and is 1 when there is no clock.
inline int PlayDayAt(double seconds) { return seconds > 0 ? ToInt(std::nearbyint(seconds / DaySeconds)) : 1; }

// The day of the local calendar, counted from 1970. It changes at local midnight.
inline int LocalDayAt(double seconds) {
    return ToInt(std::floor(WallClock::FromUtc(WallClock::Local(seconds)) / DaySeconds));
}

}  // namespace Orvane::Game::Lumbrell::TimeHelper
