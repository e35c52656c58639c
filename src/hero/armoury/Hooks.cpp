// What menus open of the armoury.
#include "app/menus/Menus.h"
#include "hero/armoury/SuperWeaponController.h"
#include "hero/armoury/WeaponListController.h"

namespace Orvane::Game::Lumbrell::Hero {

MENU_ACTION("WeaponListController", [] { WeaponListController::Get()->Show(); });
MENU_ACTION("SuperWeaponController", [] { ZurezaDeru::SuperWeaponController::Get()->Show(); });

}  // namespace Orvane::Game::Lumbrell::Hero
