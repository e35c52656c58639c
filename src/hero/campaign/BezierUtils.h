// Points along a quadratic Bézier curve.
#pragma once

#include <vector>

#include "engine/maths.h"

namespace Orvane::Game::Lumbrell::Hero::BezierUtils {

// The point at the share t of the way from p0 to p2, which bends towards p1.
inline Vec2 CalculateCubicBezierPoint(float t, Vec2 p0, Vec2 p1, Vec2 p2) {
    return p0 * ((1 - t) * (1 - t)) + p1 * (2 * t * (1 - t)) + p2 * (t * t);
}

// The ends of so many segments: without the start, with the end.
inline std::vector<Vec2> GetBeizerList(Vec2 start, Vec2 control, Vec2 end, int segments) {
    std::vector<Vec2> points;
    for (int k = 1; k <= segments; ++k)
        points.push_back(CalculateCubicBezierPoint(float(k) / float(segments), start, control, end));
    return points;
}

}  // namespace Orvane::Game::Lumbrell::Hero::BezierUtils
