// From a weapon's type to its controller.
#pragma once

#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

struct HeroWeaponsController {
    // Starts a weapon at a level, or takes it there.
    static void Show(HeroWeaponType weaponType, HeroWeaponLevelType weaponLevelType);
};

}  // namespace Orvane::Game::Lumbrell::Hero
