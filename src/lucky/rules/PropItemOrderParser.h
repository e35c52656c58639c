// Turns the rule texts of items into rules.
#pragma once

#include <memory>
#include <string_view>

#include "lucky/rules/LuckyPropItem.h"

namespace Orvane::Game::Lumbrell::Lucky {

// One clause and what came of it.
class PropItemOrderParser {
public:
    // Parses one clause. What cannot be read is logged and leaves no rule, so that the item keeps its others.
    void AddOrder(std::string_view textOrder, PropItemOrderType preOrderType = {});
    // Finds the wording that takes a clause and keeps the rule that it makes.
    PropItemOrderType GetPropOrderType(std::string_view order);
    // Whether a character belongs to a number.
    static bool IsNumber(std::string_view value);

    PropItemOrderType orderType{};
    PropType propType{};
    PropType subPropType{};
    float num = 0;
    std::shared_ptr<PropItemData> propItemData;
};

class PropItemOrderParserHelper {
public:
    // A new item of a type with its rules filed. The definition stays as it is: an item of the same type that the
    // player already owns keeps its own rules, counts and gold.
    static std::shared_ptr<LuckyPropItem> ParsePropItemData(PropType propType);
    // Does nothing: items are parsed anew each time.
    static void Clean(PropType) {}
};

}  // namespace Orvane::Game::Lumbrell::Lucky
