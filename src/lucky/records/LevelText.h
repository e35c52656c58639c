// The text form of a level's symbols and items, a line each: name=猫#gold=2#qt=rare#sin=1#price=300#info=…
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "lucky/records/LuckyLevelData.h"
#include "lucky/rules/Theme.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LevelText {
public:
    // The levels up to this one can be played without the server.
    static constexpr int LastBuiltIn = 2;

    // Where the text of a level lies among the resources, by its lk_level_id.
    static std::string Path(int id) { return "Lucky/level_" + std::to_string(id); }
    // The lk_level_id of a level number in the theme that is played.
    static int IdOf(int lv) {
        constexpr int MoneyIds = 100;
        return IsMoneyTheme() ? MoneyIds + lv : lv;
    }
    // The lines of a level's text.
    static std::vector<std::string> Lines(std::string_view text);
    // The "key=value" pieces of a line, trimmed, without those that lack either half.
    static std::vector<std::pair<std::string_view, std::string_view>> Settings(std::string_view line);
    // The entry that a line describes; nothing when it names no symbol or item. A malformed number throws.
    static std::optional<LuckyLevelData> Read(std::string_view line);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
