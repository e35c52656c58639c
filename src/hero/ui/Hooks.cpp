// How the screens answer the battle and the menus.

#include "app/menus/Menus.h"
#include "foundation/util/GameEnums.h"
#include "hero/battle/BattleHooks.h"
#include "hero/data/BattleLog.h"
#include "hero/ui/DeveloperPanel.h"
#include "hero/ui/HeroGameOverController.h"
#include "hero/ui/HeroPauseController.h"
#include "hero/ui/HeroWeaponNewController.h"
#include "hero/ui/HeroWeaponUpgradeController.h"
#include "hero/ui/UIController.h"

namespace Orvane::Game::Lumbrell::Hero {

// The battle's callback is passed on as it is, so the battle waits until the dialog calls it.
FILL(ScreenHooks::showNewWeapons, HeroWeaponNewController::OnShow);
// Get runs when an offer is due, not when the hook is filled, so each offer finds its own dialog.
FILL(ScreenHooks::showOffer, [] { HeroWeaponUpgradeController::Get()->Show(); });
FILL(ScreenHooks::showStartOffer, [] { HeroWeaponUpgradeController::Get()->StartShow(); });
// Close is static and does nothing without an open dialog, so it can stand here without a lambda.
FILL(ScreenHooks::closeOffer, HeroWeaponUpgradeController::Close);
FILL(ScreenHooks::showGameOver, [](GameStatus outcome) { HeroGameOverController::Get()->Show(outcome); });
FILL(ScreenHooks::displayGold, UIController::DisplayGold);
FILL(BattleLog::write, DeveloperPanel::Info);

MENU_ACTION("HeroPauseController", [] { HeroPauseController::Get()->Show(); });

}  // namespace Orvane::Game::Lumbrell::Hero
