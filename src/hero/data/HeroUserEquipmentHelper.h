// The six pieces that the selected hero wears, and what they add to him. They are kept in memory: hits may ask.
#pragma once

#include <string>

#include "hero/data/HeroEquipment.h"

namespace Orvane::Game::Lumbrell::Hero::HeroUserEquipmentHelper {

// The attack of weapon, helmet and cloak, with the talent and the quality bonuses.
float EquipmentAtk();
// The health of armour, fist and shoe, likewise.
float EquipmentHp();
// The quality bonus of the attack pieces, as a share.
float EquipmentAtkUp();
// The quality bonus of the health pieces, as a share.
float EquipmentHpUp();
// A line with quality and name for each worn attack piece.
std::string EquipmentAtkInfo();
// A line with quality and name for each worn health piece.
std::string EquipmentHpInfo();

// Puts a piece on; false when it has no id or fits no slot.
bool OnEquipmentUse(HeroEquipment &piece);
// Takes a piece off; false when it fits no slot.
bool OnEquipmentUnUse(HeroEquipment &piece);
// The pieces' attack once a type's slot holds this id (-1 none, 0 no change). The hero is changed, but not saved.
float ChangeEquipmentAtk(BlockPropType type, int id);
// Like ChangeEquipmentAtk, for health.
float ChangeEquipmentHp(BlockPropType type, int id);
// Forgets the pieces in memory, so that they are read again.
void CleanEquipped();

// The worn weapon, or else the plain blade that every hero has.
const std::optional<HeroEquipment> &EquipmentWeaponOrDefault();
// The worn piece of each other slot, or nothing.
const std::optional<HeroEquipment> &EquipmentArmourOrDefault();
const std::optional<HeroEquipment> &EquipmentHelmetOrDefault();
const std::optional<HeroEquipment> &EquipmentFistOrDefault();
const std::optional<HeroEquipment> &EquipmentCloakOrDefault();
const std::optional<HeroEquipment> &EquipmentShoeOrDefault();

}  // namespace Orvane::Game::Lumbrell::Hero::HeroUserEquipmentHelper
