// Kinds of things on the land board, which other modes store and show too. Their numbers are stored.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

ENUM(BlockType, EMPTY = -1, MAIN = 0, CHARACTER = 1, Land = 2, Item = 4, Officer = 10, OfficerHuangDi = 11,
     OfficerPlace = 12, OfficerGong = 13, OfficerQing = 14, OfficerBodyguard = 15, People = 30, Soldier = 31,
     Farmer = 32, ARTISAN = 33, GUARDER = 34, BUILDER = 35, Crop = 41, Animal = 80, Gate = 120, Weapon = 150,
     Attacker = 200, Energy = 300)

ENUM(DirectionType, Empty = -1, Idle = 0, Around = 0, Top = 1, Bottom = 2, Left = 3, Right = 4, Top_To_Bottom = 5,
     TopLeft_To_BottomRight = 6, TopRight_To_BottomLeft = 7, Bottom_To_Top = 8, BottomLeft_To_TopRight = 9,
     BottomRight_To_TopLeft = 10, Left_To_Right = 11, Right_To_Left = 12)

}  // namespace Orvane::Game::Lumbrell
