// How the weapons answer the battle.
#include "hero/battle/BattleHooks.h"
#include "hero/weapons/HeroWeaponUsed.h"
#include "hero/weapons/HeroWeaponsController.h"

namespace Orvane::Game::Lumbrell::Hero {

FILL(WeaponHooks::reset, HeroWeaponUsed::Reset);
FILL(WeaponHooks::registerOwn, HeroWeaponUsed::Init);
FILL(WeaponHooks::showOwn, HeroWeaponsController::Show);

}  // namespace Orvane::Game::Lumbrell::Hero
