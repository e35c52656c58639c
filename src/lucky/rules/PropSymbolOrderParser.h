// Turns the rule texts of symbols into rules.
#pragma once

#include <memory>
#include <string_view>
#include <unordered_map>

#include "lucky/rules/LuckyPropSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

// One clause and what came of it.
class PropSymbolOrderParser {
public:
    void AddOrder(std::string_view textOrder);
    PropSymbolOrderType GetPropOrderTypeByRegex(std::string_view order);
    // A looser wording of "如果有至少<…>额外增加<…>", which the grammar leaves out: it would take what others mean.
    static std::shared_ptr<PropData> MatchedAmountSymbolSelfGetGold(std::string_view order);
    // Digits, the decimal point, the multiplier and the sign of a range, in this order.
    static bool IsNumber(std::string_view value);

    PropSymbolOrderType orderType{};
    std::shared_ptr<PropData> propData;
};

class PropSymbolOrderParserHelper {
public:
    static std::shared_ptr<LuckyPropSymbol>
    ParseSymbolData(PropType propType, std::shared_ptr<LuckyPropSymbol> propSymbol, bool isRefresh);
    static void ParseSymbolData(LuckyPropSymbol &propSymbol);
    static void Reset();
    static bool IsNumber(std::string_view value);

    // Each type is parsed once in a level.
    static inline std::unordered_map<PropType, std::shared_ptr<LuckyPropSymbol>> parsePropCache;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
