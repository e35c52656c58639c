// What an answer to a memorial would do to the treasury and the grain tax, known before it is given.
#pragma once

#include <string_view>

#include "empire/records/HallNote.h"
#include "empire/sim/Price.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct Forecast {
    // That of a memorial's button, as the books stand now.
    static Forecast Of(const HallNote &note, int index);

    // What is said of a levy on people who live on their store.
    static constexpr std::string_view LevyStarves = "征后民间存粮不足一月，百姓必挨饿";

    // Whether it may start or raise the grain tax or end in a loan, or something else speaks against it.
    bool IsRuinous() const { return raisesTax || borrows || !warning.empty() || price.isShort; }

    Price price;
    bool raisesTax = false;
    // The answer itself is a loan.
    bool borrows = false;
    // That the people would starve after it, or need it no more; else empty.
    std::string_view warning;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
