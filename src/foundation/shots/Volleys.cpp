/*
 * Builds lists of launches for shots that are released together, and draws random points. Whirl
 * and BackAndForth start from a finished ring or fan and change only the headings, so the places
 * stay as they were. A count of zero or less gives an empty volley.
 */
#include "foundation/shots/Volleys.h"

#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

Vec2 Volleys::Around(Vec2 centre, Vec2 spread) {
    return centre + Vec2{Random::Range(-spread.x, spread.x), Random::Range(-spread.y, spread.y)};
}

Volley Volleys::Fan(Vec2 centre, int count, float first, float step, float radius) {
    Volley volley;
    for (int shot = 0; shot < count; ++shot) {
        // Three shots from 80 with a step of 10 head for 80, 90 and 100.
        const float heading = first + step * float(shot);
        volley.push_back({Towards(centre, heading, radius), heading});
    }
    return volley;
}

Volley Volleys::Whirl(Vec2 centre, int count, float first, float radius) {
    Volley volley = Ring(centre, count, first, radius);
    // The shot to the right of the centre, placed at 0 degrees, now flies up at 90.
    for (Launch &launch : volley) launch.heading += 90;
    return volley;
}

Volley Volleys::BackAndForth(Vec2 centre, int count, float first, float step) {
    Volley volley = Fan(centre, count, first, step);
    for (size_t shot = 0; shot < volley.size(); shot += 2) volley[shot].heading += 180;
    return volley;
}

Volley Volleys::Scatter(Vec2 centre, int count) {
    Volley volley;
    for (int shot = 0; shot < count; ++shot) volley.push_back({centre, Random::Range(0.f, 360.f)});
    return volley;
}

}  // namespace Orvane::Game::Lumbrell
