// Ranges of types, and sums of gold that cannot overflow.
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

// Whether a type lies in a range, both ends included.
constexpr bool IsWithin(PropType type, PropType first, PropType last) { return type >= first && type <= last; }

// Whether a type is one of the weapons of the fight.
constexpr bool IsWeapon(PropType type) { return IsWithin(type, PropType::WeaponYTJ, PropType::WeaponZGN); }

// Whether a type is the re-select token or the remove token.
constexpr bool IsToken(PropType type) {
    return type == PropType::ItemTokenReSelect || type == PropType::ItemTokenRemove;
}

// Whether a list holds a value.
template <class T> bool Holds(const std::vector<T> &list, const T &value) {
    return std::find(list.begin(), list.end(), value) != list.end();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
