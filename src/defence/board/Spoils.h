// The reward of a result. That of a victory is stored until it is taken, so closing the game does not lose it.
#pragma once

#include <cstdint>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Defence {

// What was won. The numbers are stored.
ENUM(SpoilsSource, Challenge = 0, Level = 1, City = 2)

struct Spoils {
    int64_t id = 0;
    SpoilsSource source{};
    // The level of the defence, and the city that was at stake in it.
    int level_id = 0, city_id = 0;
    int gold = 0, food = 0, land = 0;
    // What the people's feeling gains.
    float ppf = 0;

    FIELDS(id, source, level_id, city_id, gold, food, land, ppf)
    KEY(id)

    // Pays it so many times and deletes its row. A city's land, people and feeling count once in any case.
    void Pay(int times) const;
    // Pays the plain reward of every victory that was left on show.
    static void PayUnclaimed();
};

}  // namespace Orvane::Game::Lumbrell::Defence
