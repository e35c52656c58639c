/*
 * Stores the loot of one result as table rows, which Keep replaces as a whole and Take reads and
 * empties.
 */
#include "hero/ui/HeroUnclaimedLoot.h"

#include "data/DBController.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroUnclaimedLoot);

void HeroUnclaimedLoot::Keep(const std::vector<DroppedValue> &loot) {
    DBController::DB().Execute("DELETE FROM HeroUnclaimedLoot");
    for (const DroppedValue &drop : loot) {
        HeroUnclaimedLoot row{.type = drop.type, .value = drop.value};
        // Amounts of zero or less are dropped, as are the types from EquipmentStart upwards.
        if (drop.value > 0 && drop.type < BlockPropType::EquipmentStart) DBController::DB().Insert(row);
    }
}

std::vector<DroppedValue> HeroUnclaimedLoot::Take() {
    std::vector<DroppedValue> loot;
    for (const HeroUnclaimedLoot &row : DBController::DB().All<HeroUnclaimedLoot>())
        loot.push_back({row.type, row.value});
    // An empty list makes Keep only delete.
    if (!loot.empty()) Keep({});
    return loot;
}

}  // namespace Orvane::Game::Lumbrell::Hero
