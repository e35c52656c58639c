// A limit for effects that come in storms: so many at once, and so many a second in the long run.
#pragma once

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

class Ration {
public:
    Ration(double atOnce, double perSecond) : atOnce(atOnce), perSecond(perSecond), left(atOnce) {}

    // Takes one, if there is one left.
    bool Take() {
        const double passed = std::abs(Time::Now() - std::exchange(askedAt, Time::Now()));
        left = std::min(atOnce, left + passed * perSecond);
        if (left < 1) return false;
        --left;
        return true;
    }

private:
    double atOnce, perSecond, left, askedAt = 0;
};

}  // namespace Orvane::Game::Lumbrell
