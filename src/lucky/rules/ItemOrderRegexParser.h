// Reads the reward tokens of item rules. Unlike those of symbols they know no negative amounts and no per cent, and a
// range is drawn at once.
#pragma once

#include <memory>
#include <string_view>

#include "lucky/rules/PropItemData.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemOrderRegexParser {
public:
    // Reads what a bracket promises, such as 5金币 or 3个樱桃. A malformed number is logged and promises nothing.
    static std::shared_ptr<PropItemData> GetRewardGold(std::string_view textOrder);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
