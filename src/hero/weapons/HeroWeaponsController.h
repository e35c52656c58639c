// From a weapon's type to its controller.
#pragma once

#include <string>

#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

struct HeroWeaponsController {
    // The template of a weapon's controller: "WeaponYTJController".
    static std::string Template(HeroWeaponType weaponType);
    // Whether the hero has a weapon in this battle.
    static bool IsShow(HeroWeaponType weaponType);
    // Starts any of the twenty weapons at a level, or takes it there.
    static void Start(HeroWeaponType weaponType, HeroWeaponLevelType weaponLevelType);
    // Like Start, for a type that may be no weapon. It also refuses Guan Yu's blade, which only a pick or he himself
    // starts.
    static void Show(HeroWeaponType weaponType, HeroWeaponLevelType weaponLevelType);
};

}  // namespace Orvane::Game::Lumbrell::Hero
