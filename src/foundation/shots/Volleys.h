// The patterns in which weapons release their shots. Angles are degrees, counter-clockwise from the right.
#pragma once

#include <vector>

#include "engine/maths.h"

namespace Orvane::Game::Lumbrell {

// Where a shot begins, and where it is heading.
struct Launch {
    Vec2 place;
    float heading = 0;
};
using Volley = std::vector<Launch>;

namespace Volleys {
// The heading of an object that is not turned: shots fly along their own up.
constexpr float Up = 90;

// The point so far from a centre in a direction.
inline Vec2 Towards(Vec2 centre, float heading, float distance) { return centre + Turn({distance, 0}, heading); }
// A random point at most so far from a centre along each axis.
Vec2 Around(Vec2 centre, Vec2 spread);
// The whole degrees between the shots of a ring: seven shots are 51 apart. 0 without shots.
inline float RingStep(int count) { return count > 0 ? float(360 / count) : 0; }

// Shots `step` degrees apart from the heading `first` on, each beginning `radius` from the centre on its way out.
Volley Fan(Vec2 centre, int count, float first, float step, float radius = 0);
// A fan all around.
inline Volley Ring(Vec2 centre, int count, float first, float radius = 0) {
    return Fan(centre, count, first, RingStep(count), radius);
}
// Four shots along the diagonals, turned on by so many degrees.
inline Volley Diagonals(Vec2 centre, float turn = 0, float radius = 0) { return Ring(centre, 4, 45 + turn, radius); }
// A ring whose shots fly along its tangents, counter-clockwise.
Volley Whirl(Vec2 centre, int count, float first, float radius);
// A fan whose first shot, and every second one after it, flies backward.
Volley BackAndForth(Vec2 centre, int count, float first, float step);
// Shots in random directions.
Volley Scatter(Vec2 centre, int count);
}  // namespace Volleys

}  // namespace Orvane::Game::Lumbrell
