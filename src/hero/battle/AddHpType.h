// Where a heal comes from; each kind has its own rule for the amount.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(AddHpType, Empty = 0, Normal = 1, Chicken = 1, Upgrade = 3, HealingGrape = 4, Weapon = 11, WeaponYYD, WeaponDLH,
     WeaponBuffRS = 21, WeaponBuffXD, WeaponBuffEE, EquipmentRcvrAbility, MadWarrior)

}  // namespace Orvane::Game::Lumbrell::Hero
