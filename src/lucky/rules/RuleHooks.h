// What the rule language asks of the level, the board and the money theme. Each of them fills in its functions at
// start; until then nothing is known and nothing happens.
#pragma once

#include <functional>
#include <memory>
#include <string_view>

#include "lucky/rules/PropType.h"

class Database;

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyPropItem;
class LuckyPropSymbol;
class PropInfo;

// The database that the whole game shares.
Database &GameDatabase();

struct RuleHooks {
    // Where the records live.
    std::function<Database &()> GetDatabase = GameDatabase;
    // The level's own definitions; nothing when it has none.
    std::function<std::shared_ptr<LuckyPropSymbol>(PropType)> GetPropSymbol = [](PropType) { return nullptr; };
    std::function<std::shared_ptr<LuckyPropSymbol>()> GetRandomSymbol = [] { return nullptr; };
    std::function<std::shared_ptr<LuckyPropItem>(PropType)> GetPropItem = [](PropType) { return nullptr; };
    std::function<void(PropType, PropQualityType)> UpdateSymbolQualityType = [](PropType, PropQualityType) {};
    // Whether an owned item sees to it that the removed symbol leaves something rare or better.
    std::function<bool(PropType)> IsBeRemovedFilterList = [](PropType) { return false; };
    // The money theme's names and entries. Names are only asked for while that theme is played.
    std::function<PropType(std::string_view)> GetMoneyPropType = [](std::string_view) { return PropType::Empty; };
    std::function<std::shared_ptr<PropInfo>(PropType)> GetMoneyPropInfo = [](PropType) { return nullptr; };
};
inline RuleHooks ruleHooks;

}  // namespace Orvane::Game::Lumbrell::Lucky
