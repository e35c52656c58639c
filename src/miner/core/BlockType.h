// Everything that can stand in a cell of the mine. The numbers are stored and stand in the level text.
#pragma once

#include <compare>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Miner {

ENUM(BlockType, empty = -1, block_Blue = 0, block_Green = 1, block_Purple = 2, block_Red = 3, block_Yellow = 4,
     block_Black = 5, block_Bronze = 6, block_Ground = 7, block_Bronze_Key = 60, block_Bronze_Lock = 61,
     diamond_Blue = 100, diamond_Green = 101, diamond_Purple = 102, diamond_Red = 103, diamond_Yellow = 104,
     diamond_Black = 105, diamond_Bronze = 106, diamond_Gray = 107, crystal_Energy_Blue = 200,
     crystal_Energy_Green = 201, crystal_Energy_Purple = 202, crystal_Energy_Red = 203, crystal_Energy_Yellow = 204,
     crystal_Energy_black = 205, crystal_Shock = 206, crystal_Flash = 207, Item = 400, Item_Treasure = 403,
     Item_Stone = 404, Item_Bag = 405, Item_Gold = 406, Item_Arrow = 407, Item_Food = 408, Item_Book = 409,
     Item_Egg = 410, Item_Fossil = 411, Item_Seed = 412, Item_IronOre = 413, Item_GoldOre = 414, Item_Adonis = 415,
     Item_Cloth = 416, Item_Wood = 417, Item_Wine = 418, Item_Meat = 419, Item_Token = 421, Item_Lonicera = 422,
     Item_Gem = 423, Item_Salt = 424, Item_Coal = 425, Item_Ginseng = 426, Item_Wheat = 461, Item_Flower = 462,
     Item_CrystalWhite = 501, Item_CrystalPurple = 502, Item_CrystalGreen = 503, Item_CrystalYellow = 504,
     Item_CrystalSulphur = 505)

// A cell: column and row. Rows count downwards.
struct Index {
    int x = 0, y = 0;
    auto operator<=>(const Index &) const = default;
};

}  // namespace Orvane::Game::Lumbrell::Miner
