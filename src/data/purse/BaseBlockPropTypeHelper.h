// What a kind of hero equipment is: piece, slot, quality, drawing paper, name.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"

namespace Orvane::Game::Lumbrell {

ENUM(EquipmentQualityType, Empty = 0, Normal = 1, Good = 2, Rare = 3, Perfect = 4, Epic = 5, Legendary = 6)

ENUM(EquipmentType, Empty = 0, WeaponYYD = 1, ArmourQRJ = 2, ArmourTZJ = 3, ArmourJXJ = 4, ArmourMGJ = 5, ArmourLBJ = 6,
     HelmetQS = 12, HelmetJZ = 13, HelmetXY = 14, HelmetXM = 15, HelmetSJ = 16, CloakLP = 22, CloakSP = 23,
     CloakTB = 24, CloakZL = 25, CloakJS = 26, FistZH = 32, FistJE = 33, FistQJ = 34, FistHX = 35, FistYH = 36,
     ShoeGH = 42, ShoeYF = 43, ShoeHH = 44, ShoeBB = 45, ShoeXH = 46)

ENUM(EquipmentGeneralType, Empty = 0, Weapon = 2, Armour = 3, Helmet = 12, Cloak = 22, Fist = 32, Shoe = 42)

namespace BaseBlockPropTypeHelper {

// The piece, whatever its grade.
EquipmentType GetEquipmentTypeByPropType(BlockPropType type);
// The slot in which it is worn.
EquipmentGeneralType GetEquipmentGeneralTypeByPropType(BlockPropType type);
// Its grade; Normal for what is no piece.
EquipmentQualityType GetQualityType(BlockPropType type);
// The paper that the piece is made and raised with.
BlockPropType GetPaperType(BlockPropType type);
// Whether the piece adds to the attack; the others add to the health.
bool IsAtk(BlockPropType type);
// The word for its grade.
std::string GetQualityName(BlockPropType type);
std::string GetQualityName(EquipmentQualityType quality);
// Empty for kinds that are no piece.
std::string GetEquipmentName(BlockPropType type);
// Its name with a grade behind it.
std::string GetEquipmentName(BlockPropType type, EquipmentQualityType quality);

}  // namespace BaseBlockPropTypeHelper

}  // namespace Orvane::Game::Lumbrell
