// What a thoughtful player makes of a symbol or item: the gold a spin that it would add to what is owned.
// It reads the parsed rules and guesses; it never looks ahead in the game.
#pragma once

#include "lucky/rules/LuckyPropSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class Appraisal {
public:
    // The worth of a symbol among the other owned ones.
    static float OfSymbol(const LuckyPropSymbol &symbol);
    // The worth of an item of a type.
    static float OfItem(PropType propType);
    // The worth of whatever an offer shows.
    static float OfChoice(PropType propType);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
