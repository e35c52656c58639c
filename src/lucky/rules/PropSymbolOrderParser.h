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
    // Parses one clause. What cannot be read is logged and leaves no rule.
    void AddOrder(std::string_view textOrder);
    // Finds the wording that takes a clause and keeps the rule that it makes.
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
    // The definition of a type with its rules filed. The level's own record is used unless one is given.
    static std::shared_ptr<LuckyPropSymbol>
    ParseSymbolData(PropType propType, std::shared_ptr<LuckyPropSymbol> propSymbol, bool isRefresh);
    // Files the rules of the symbol's text in the place of those that it had.
    static void ParseSymbolData(LuckyPropSymbol &propSymbol);
    // Forgets what was parsed, so that the next level parses its own texts.
    static void Reset();
    // Whether a character, or a run of them in this order, belongs to the number of a reward token.
    static bool IsNumber(std::string_view value);

    // Each type is parsed once in a level.
    static inline std::unordered_map<PropType, std::shared_ptr<LuckyPropSymbol>> parsePropCache;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
