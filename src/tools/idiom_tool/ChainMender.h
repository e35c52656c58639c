// Takes the ambiguous steps out of a level's chain and keeps as much of the rest as it can.
#pragma once

#include <map>
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "data/idioms/DefenceLevelIdiom.h"

namespace Orvane::Game::Lumbrell {

class ChainMender {
public:
    using Rows = std::vector<DefenceLevelIdiom>;

    // Takes a chain whose first row is its opening.
    explicit ChainMender(const Rows &rows);
    // The chain without ambiguous steps; it throws when there is none.
    Rows Mended();

private:
    // A step's number and a link character.
    using Fork = std::pair<int, std::string>;
    // The two idioms that a fork offers.
    struct Offer {
        Idiom starting, ending;
    };

    // Gives a fork and all that follow it an unambiguous offer; false when that cannot be done.
    bool Settle(const Fork &fork);
    // The unambiguous offers for a fork, those that change least first.
    std::vector<Offer> OffersFor(const Fork &fork) const;
    // The best-known idioms that may begin (1) or end (4) with a fork's link.
    std::vector<Idiom> Candidates(const Fork &fork, int type) const;

    DefenceLevelIdiom opening;
    int lastStep = 0;
    // The forks of the old chain, and at which of them each of its idioms stood.
    std::set<Fork> oldForks;
    std::map<int, Fork> oldPlaces;
    std::map<Fork, Offer> settled;
    std::set<Fork> deadEnds;
};

}  // namespace Orvane::Game::Lumbrell
