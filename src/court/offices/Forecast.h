// What an answer to a memorial would do to the treasury and the grain tax, known before it is given.
#pragma once

#include "empire/records/HallNote.h"
#include "empire/sim/Price.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct Forecast {
    // That of a memorial's button, as the books stand now.
    static Forecast Of(const HallNote &note, int index);

    // Whether it may start or raise the grain tax, end in a loan, or leave a taxed people without a store.
    bool IsRuinous() const { return raisesTax || borrows || starves || price.isShort; }

    Price price;
    bool raisesTax = false;
    // The answer itself is a loan.
    bool borrows = false;
    // It takes the store that a taxed people lives on.
    bool starves = false;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
