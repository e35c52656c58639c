// What the folders below, and the rule language, want of the slot machine.
#include "app/menus/Menus.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/ui/LuckyPreLoadController.h"

namespace Orvane::Game::Lumbrell::Lucky {

MENU_PRELOADER("LuckyPreLoadController", [](auto done) { LuckyPreLoadController::Get()->Show(done); });

FILL(ruleHooks.GetPropSymbol, LuckyLevelDataHelper::GetPropSymbol);
FILL(ruleHooks.GetRandomSymbol, LuckyLevelDataHelper::GetRandomSymbol);
FILL(ruleHooks.GetPropItem, LuckyLevelDataHelper::GetPropItem);
FILL(ruleHooks.UpdateSymbolQualityType, LuckyLevelDataHelper::UpdateSymbolQualityType);
FILL(ruleHooks.IsBeRemovedFilterList, ItemHelper::IsBeRemovedFilterList);

}  // namespace Orvane::Game::Lumbrell::Lucky
