// What the rule language asks of the level, the board and the money theme. Each of them fills in its functions at
// start; until then nothing is known and nothing happens.
#pragma once

#include <memory>
#include <string_view>

#include "engine/hook.h"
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
    Hook<Database &()> GetDatabase{GameDatabase};
    // The level's own definitions; nothing when it has none.
    Hook<std::shared_ptr<LuckyPropSymbol>(PropType)> GetPropSymbol;
    Hook<std::shared_ptr<LuckyPropSymbol>()> GetRandomSymbol;
    Hook<std::shared_ptr<LuckyPropItem>(PropType)> GetPropItem;
    Hook<void(PropType, PropQualityType)> UpdateSymbolQualityType;
    // Whether an owned item sees to it that the removed symbol leaves something rare or better.
    Hook<bool(PropType)> IsBeRemovedFilterList;
    // The money theme's names and entries. Names are only asked for while that theme is played.
    Hook<PropType(std::string_view)> GetMoneyPropType{[](std::string_view) { return PropType::Empty; }};
    Hook<std::shared_ptr<PropInfo>(PropType)> GetMoneyPropInfo;
};
inline RuleHooks ruleHooks;

}  // namespace Orvane::Game::Lumbrell::Lucky
