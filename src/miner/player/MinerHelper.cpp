/*
 * Maps goods of the court to treasures of the mine through a fixed switch, in which no two goods
 * share a treasure.
 */
#include "miner/player/MinerHelper.h"

namespace Orvane::Game::Lumbrell::Miner {

BlockType MinerHelper::GetMinerTypeFromBlockPropType(BlockPropType propType) {
    using enum BlockType;
    switch (propType) {
    case BlockPropType::MainBookWar: return Item_Book;
    case BlockPropType::GeneralEgg: return Item_Egg;
    case BlockPropType::GeneralSalt: return Item_Salt;
    case BlockPropType::NormalCloth: return Item_Cloth;
    case BlockPropType::NormalBag: return Item_Bag;
    case BlockPropType::NormalWood: return Item_Wood;
    case BlockPropType::NormalStone: return Item_Stone;
    case BlockPropType::NormalCoal: return Item_Coal;
    case BlockPropType::NormalFossil: return Item_Fossil;
    case BlockPropType::NormalIronOre: return Item_IronOre;
    case BlockPropType::NormalGoldOre: return Item_GoldOre;
    case BlockPropType::PlantSeed: return Item_Seed;
    case BlockPropType::PlantLonicera: return Item_Lonicera;
    case BlockPropType::PlantAdonis: return Item_Adonis;
    case BlockPropType::PlantGinseng: return Item_Ginseng;
    case BlockPropType::TreasureGem: return Item_Gem;
    // MinerUser::InitItem queues this answer like any other, so a good without a case here takes
    // up places in the queue as empty.
    default: return empty;
    }
}

}  // namespace Orvane::Game::Lumbrell::Miner
