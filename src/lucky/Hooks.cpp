// What the folders below, and the rule language, want of the slot machine.
#include "lucky/effects/ItemHelper.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/rules/RuleHooks.h"

namespace Orvane::Game::Lumbrell::Lucky {

FILL(ruleHooks.GetPropSymbol, LuckyLevelDataHelper::GetPropSymbol);
FILL(ruleHooks.GetRandomSymbol, LuckyLevelDataHelper::GetRandomSymbol);
FILL(ruleHooks.GetPropItem, LuckyLevelDataHelper::GetPropItem);
FILL(ruleHooks.UpdateSymbolQualityType, LuckyLevelDataHelper::UpdateSymbolQualityType);
FILL(ruleHooks.IsBeRemovedFilterList, ItemHelper::IsBeRemovedFilterList);

}  // namespace Orvane::Game::Lumbrell::Lucky
