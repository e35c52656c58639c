// Fits out the army that is to rescue a city.
#pragma once

#include "empire/records/EmpCity.h"
#include "empire/sim/Price.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct Expedition {
    // What a city still lacks; nothing is below 0.
    explicit Expedition(const EmpCity &city);

    // Whether the treasury holds the pay and the grain.
    bool IsAffordable() const;
    // Whether there are enough soldiers.
    bool IsManned() const;
    // All that setting out would take now, the raising of missing soldiers included.
    Price WholePrice() const;
    // Raises soldiers where they are short, pays, sends as many as there are, and books them to the city. It narrates
    // all that, and says whether everything was at hand.
    bool Send() const;

    int city_id, soldiers;
    float food, gold;

private:
    // Books to the city the soldiers who were sent, and a random part of the supplies.
    void Supply(int sent) const;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
