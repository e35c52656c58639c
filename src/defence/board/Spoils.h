// The reward of a result. That of a victory is stored until it is taken, so closing the game does not lose it.
#pragma once

#include <cstdint>
#include <string>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Defence {

// What was won. The numbers are stored.
ENUM(SpoilsSource, Challenge = 0, Level = 1, City = 2)

struct Spoils {
    // The name under which unclaimed ones are saved.
    static constexpr const char *Payer = "defence";

    SpoilsSource source{};
    // The level of the defence, and the city that was at stake in it.
    int level_id = 0, city_id = 0;
    int gold = 0, food = 0, land = 0;
    // What the people's feeling gains.
    float ppf = 0;
    // Its id as an `UnclaimedReward`; 0 unless it was saved.
    int64_t kept = 0;

    FIELDS(source, level_id, city_id, gold, food, land, ppf)

    // Saves it until it is paid.
    void Keep();
    // Pays it so many times, unless it was saved and is no longer owed. A city's land, people and feeling count once.
    void Pay(int times) const;
    // Pays the plain reward of a victory that was left on show.
    static void PayUnclaimed(const std::string &saved);
};

}  // namespace Orvane::Game::Lumbrell::Defence
