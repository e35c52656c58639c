// Turns the rule texts of items into rules.
#pragma once

#include <memory>
#include <string_view>

#include "lucky/rules/LuckyPropItem.h"

namespace Orvane::Game::Lumbrell::Lucky {

// One clause and what came of it.
class PropItemOrderParser {
public:
    void AddOrder(std::string_view textOrder, PropItemOrderType preOrderType = {});
    PropItemOrderType GetPropOrderType(std::string_view order);
    static bool IsNumber(std::string_view value);

    PropItemOrderType orderType{};
    PropType propType{};
    PropType subPropType{};
    float num = 0;
    std::shared_ptr<PropItemData> propItemData;
};

class PropItemOrderParserHelper {
public:
    static std::shared_ptr<LuckyPropItem> ParsePropItemData(PropType propType);
    static void Clean(PropType) {}
};

}  // namespace Orvane::Game::Lumbrell::Lucky
