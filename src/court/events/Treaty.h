// Peace that is bought with gold and land.
#pragma once

#include "empire/sim/Price.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct Treaty {
    // From where to where the change of the popular feeling is drawn.
    float leastFeeling, mostFeeling;

    // What the emperor gives for peace.
    static Price PriceOfPeace();
    // Cedes up to half of the land, which the people resent.
    void OnCedeTerritoryPayIndemnities() const;
    // Cedes most of the land; the people are glad that the war is over.
    void OnCityFallen() const;
};

// The peace after the fall of a city, and the one that a demand for land offers.
constexpr Treaty FallTreaty{0.01f, 0.06f}, CessionTreaty{0.02f, 0.08f};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
