// Limits on counts, and sums of gold that cannot overflow.
#pragma once

#include <algorithm>
#include <vector>

#include "engine/maths.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

// The most symbols or offers that one order or event brings, whatever a level's text asks for.
constexpr int MostAtOnce = 100;

// Adds two amounts; the result stops at the limits of an int.
constexpr int Sum(int first, int second) { return ToInt(double(first) + double(second)); }

// Whether a list holds a value.
template <class T> bool Holds(const std::vector<T> &list, const T &value) {
    return std::find(list.begin(), list.end(), value) != list.end();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
