// All symbols of the catalogue, sorted by quality.
#pragma once

#include <vector>

#include "lucky/rules/LuckyPropSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyKingPropSymbolHelper {
public:
    // Reads and sorts the rows.
    LuckyKingPropSymbolHelper();
    // Three rows at random.
    static std::vector<LuckyPropSymbol> GetRandomProps();

    std::vector<LuckyPropSymbol> NormalProps, GoodProps, RareProps, PerfectProps;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
