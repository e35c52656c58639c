// Words that several screens of the mode share.
#pragma once

#include <string_view>

namespace Orvane::Game::Lumbrell::Lucky {

struct LuckyConstant {
    // The name of the currency.
    static constexpr std::string_view Money = "铜钱";
};

}  // namespace Orvane::Game::Lumbrell::Lucky
