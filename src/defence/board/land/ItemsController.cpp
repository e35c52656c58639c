/*
 * Add puts one entry into a shared list for each hidden item, and GetBlockItem draws an entry at
 * random, removes it and builds land for it. Powers of nature skip the list. The list is static,
 * so it outlives the scene's controller until Reset clears it.
 */
#include "defence/board/land/ItemsController.h"

#include <algorithm>

#include "empire/army/DefencePropAbility.h"
#include "empire/army/DefenseLevel.h"
#include "engine/time.h"
#include "foundation/assets/IconResController.h"
#include "foundation/assets/PopsController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(ItemsController, "Defence.ItemsController");

namespace {

using Kind = BlockPropType;

// The goods as which each kind lies on the land.
const std::map<Kind, GoodType> Goods{
    {Kind::MainGold, GoodType::GOLD},
    {Kind::MainBookWar, GoodType::BOOK},
    {Kind::GeneralEgg, GoodType::EGG},
    {Kind::GeneralMeat, GoodType::MEAT},
    {Kind::GeneralWine, GoodType::WINE},
    {Kind::NormalCloth, GoodType::CLOTH},
    {Kind::NormalBag, GoodType::BAG},
    {Kind::NormalWood, GoodType::WOOD},
    {Kind::NormalStone, GoodType::STONE},
    {Kind::NormalFossil, GoodType::FOSSIL},
    {Kind::NormalIronOre, GoodType::IRON_STONE},
    {Kind::NormalGoldOre, GoodType::GOLD_STONE},
    {Kind::PlantSeed, GoodType::SEED},
    {Kind::PlantGinseng, GoodType::Herb},
    {Kind::TreasureCrystalWhite, GoodType::CrystalWhite},
    {Kind::TreasureCrystalPurple, GoodType::CrystalPurple},
    {Kind::TreasureCrystalGreen, GoodType::CrystalGreen},
    {Kind::TreasureCrystalYellow, GoodType::CrystalYellow},
    {Kind::TreasureCrystalSulphur, GoodType::CrystalSulphur},
    {Kind::KungfuKingkong, GoodType::KUNGFU_KINGKONG},
};

// Grants uses of a power of nature, unless the level has granted enough.
void GrantNature(Kind power, int count) {
    // Asked once for the whole count, so a grant is given in full or not at all.
    if (!DefenseLevel::HasNatureLeft()) return;
    DefenseLevel::UpdateNatureNum(count);
    DefencePropAbility::NatureAbility(power, count);
    PopsController::Pop(power, count);
}

}  // namespace

void ItemsController::Add(const std::map<Kind, int> &items) {
    for (const auto &[kind, wanted] : items) {
        // Wanting 3 when the level holds 2 gives 2; zero or less is skipped.
        const int count = std::min(wanted, DefenseLevel::GetItemNum(kind));
        if (count <= 0) continue;
        // Both bounds are markers and are themselves excluded.
        if (kind > Kind::NaturePowerStart && kind < Kind::NatureEnd) GrantNature(kind, count);
        else listSubTypes.insert(listSubTypes.end(), size_t(count), kind);
    }
}

Ref<BlockLand> ItemsController::GetBlockItem() {
    // Without a controller the list stays untouched, so no item is lost.
    if (!instance || listSubTypes.empty()) return {};
    // The upper end is exclusive, so 5 entries give 0 to 4. A kind with two entries is twice as
    // likely as one with a single entry.
    const auto drawn = listSubTypes.begin() + Random::Range(0, int(listSubTypes.size()));
    // Copied first, since erasing invalidates the iterator.
    const Kind kind = *drawn;
    listSubTypes.erase(drawn);
    // Such a kind has still used up its entry, though the land shows no goods.
    if (!Goods.contains(kind)) return Make<BlockLand>(instance->blockLandObj);
    const Ref<BlockLand> land = Make<BlockLand>(instance->blockItemObj);
    // BlockLand::FirstFrame reads these fields, so they must be filled before it runs.
    land->sub_type = kind;
    land->goodType = Goods.at(kind);
    land->item->picture = IconResController::GetIcon(kind);
    return land;
}

}  // namespace Orvane::Game::Lumbrell
