// The goods that lie on the board and that people carry. Their numbers overlap with those of BlockPropType.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

// Gives each kind of good a fixed number, which IconResController uses as the key to its picture.
// The three types of a weapon must keep consecutive numbers, because one table row covers them
// all: WEAPON_CANNON_TYPE1 is 2005, so 2005 to 2007 get goodsWeaponCannon1 to goodsWeaponCannon3.
// A kind that has no row there, such as GOLD, is shown with sp_gold.
ENUM(GoodType, EMPTY = 0, GATE = 1, CROP = 2, FLOWER = 3, GOLD = 4, BAG = 5, ARROW = 6, FOOD = 7, BOOK = 8, EGG = 9,
     FOSSIL = 10, SEED = 11, IRON_STONE = 12, GOLD_STONE = 13, ADONIS_FLOWER = 14, CLOTH = 15, WOOD = 16,
     CrystalWhite = 81, CrystalPurple = 82, CrystalGreen = 83, CrystalYellow = 84, CrystalSulphur = 85, STONE = 86,
     WINE = 87, MEAT = 88, SULPHUR = 89, Token = 90, Herb = 91, Gem = 92, Salt = 93, Coal = 94, COW = 95, DOG = 96,
     PIG = 97, CAT = 98, SHEEP = 99, CHICKEN = 100, DUCK = 101, CAMCLE = 102, ALPACA = 103, GUINEA_PIG = 104,
     DEER = 105, DONKEY = 106, GATE_PIECE = 107, KUNGFU_ENERGY_SHIELD = 999, KUNGFU_KINGKONG = 1000,
     KUNGFU_STAR_TURNING = 1001, KUNGFU_POWER_ABSORBING = 1002, KUNGFU_NINE_MOON = 1007, KUNGFU_NINE_SUN = 1009,
     WEAPON_CROSSBOW_TYPE1 = 1999, WEAPON_CROSSBOW_TYPE2 = 2000, WEAPON_CROSSBOW_TYPE3 = 2001,
     WEAPON_STONE_TYPE1 = 2002, WEAPON_STONE_TYPE2 = 2003, WEAPON_STONE_TYPE3 = 2004, WEAPON_CANNON_TYPE1 = 2005,
     WEAPON_CANNON_TYPE2 = 2006, WEAPON_CANNON_TYPE3 = 2007, WEAPON_CANNON_GOLD_TYPE1 = 2008,
     WEAPON_CANNON_GOLD_TYPE2 = 2009, WEAPON_CANNON_GOLD_TYPE3 = 2010)

}  // namespace Orvane::Game::Lumbrell
