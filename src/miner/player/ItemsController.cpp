/*
 * Builds treasure objects out of one shared template. GetBlockItem settles the kind, either the
 * one asked for or a random one from blockTypes, looks up its names in a fixed table, and writes
 * kind and picture into the new object. GetIcon reads the same table without making anything, so a
 * kind's icon can be had with no instance of the controller.
 */
#include "miner/player/ItemsController.h"

#include "engine/draw.h"
#include "engine/time.h"
#include "miner/core/Block.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(ItemsController, "Miner.ItemsController");

using enum BlockType;

// The last kind stands twice, but GetBlockItem draws only from the first 20 places, so the kinds
// are equally likely.
const std::array<BlockType, 21> ItemsController::blockTypes{Item_Book,         Item_Cloth,         Item_Egg,
                                                            Item_Fossil,       Item_GoldOre,       Item_IronOre,
                                                            Item_Seed,         Item_Bag,           Item_Stone,
                                                            Item_Wood,         Item_Salt,          Item_Coal,
                                                            Item_Lonicera,     Item_Adonis,        Item_Ginseng,
                                                            Item_CrystalGreen, Item_CrystalPurple, Item_CrystalSulphur,
                                                            Item_CrystalWhite, Item_CrystalYellow, Item_CrystalYellow};

namespace {

// The views point at string literals, which live as long as the program.
struct Look {
    BlockType kind;
    std::string_view object, icon;
};

constexpr std::string_view Gold = "blockItemGoldObj";
// Arrow and food carry the object name of gold but icons of their own, a difference that
// GetBlockItem acts on.
constexpr Look Looks[] = {
    {Item_Stone, "blockItemStoneObj", "sp_Stone"},
    {Item_Bag, "blockItemSilkBagObj", "sp_SilkBag"},
    {Item_Arrow, Gold, "sp_Arrow"},
    {Item_Food, Gold, "sp_Food"},
    {Item_Book, "blockItemBookObj", "sp_Book"},
    {Item_Egg, "blockItemEggObj", "sp_Egg"},
    {Item_Fossil, "blockItemFossilObj", "sp_Fossil"},
    {Item_Seed, "blockItemSeedObj", "sp_Seed"},
    {Item_IronOre, "blockItemIronoreObj", "sp_Ironore"},
    {Item_GoldOre, "blockItemGoldoreObj", "sp_Goldore"},
    {Item_Adonis, "blockItemAdonisObj", "sp_Adonis"},
    {Item_Cloth, "blockItemClothObj", "sp_Cloth"},
    {Item_Wood, "blockItemWoodObj", "sp_Wood"},
    {Item_Wine, "blockItemWineObj", "sp_Wine"},
    {Item_Meat, "blockItemMeatObj", "sp_Meat"},
    {Item_Lonicera, "blockItemHerbObj", "sp_Herb"},
    {Item_Gem, "blockItemGemObj", "sp_Gem"},
    {Item_Salt, "blockItemSaltObj", "sp_Salt"},
    {Item_Coal, "blockItemCoalObj", "sp_Coal"},
    {Item_Ginseng, "blockItemGinsengObj", "sp_Ginseng"},
    {Item_CrystalWhite, "blockItemCrystalWhiteObj", "sp_CrystalWhite"},
    {Item_CrystalPurple, "blockItemCrystalPurpleObj", "sp_CrystalPurple"},
    {Item_CrystalGreen, "blockItemCrystalGreenObj", "sp_CrystalGreen"},
    {Item_CrystalYellow, "blockItemCrystalYellowObj", "sp_CrystalYellow"},
    {Item_CrystalSulphur, "blockItemCrystalSulphurObj", "sp_CrystalSulphur"},
};

// The row of a kind, or that of gold.
Look LookOf(BlockType kind) {
    for (const Look &look : Looks)
        if (look.kind == kind) return look;
    return {kind, Gold, "sp_Gold"};
}

}  // namespace

std::string ItemsController::GetIcon(BlockType type) { return std::string(LookOf(type).icon); }

Ref<Object> ItemsController::GetBlockItem(BlockType subType, bool isRandom) {
    // The upper bound is exclusive, so with 21 entries this gives places 0 to 19.
    const BlockType kind = isRandom ? blockTypes[size_t(Random::Range(0, int(blockTypes.size()) - 1))] : subType;
    // The kind empty makes no object, and the caller gets an empty reference, as it does when the
    // template yields nothing.
    const Ref<Object> made = kind == empty ? Ref<Object>() : Instantiate(itemTemplate);
    if (!made) return {};
    const Look look = LookOf(kind);
    made->name = std::string(look.object) + "(Clone)";
    if (const Ref<Block> block = made->Get<Block>()) block->blockType = kind;
    // The object name decides here: an arrow lies in the mine as sp_Gold while its icon stays
    // sp_Arrow.
    if (const Ref<Sprite> sprite = made->GetBelow<Sprite>())
        sprite->picture = look.object == Gold ? "sp_Gold" : look.icon;
    return made;
}

}  // namespace Orvane::Game::Lumbrell::Miner
