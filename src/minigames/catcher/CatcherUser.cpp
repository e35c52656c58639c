/*
 * Reads prop amounts from the purse and caches them by kind until LoadData empties the cache and
 * reads them again.
 */
#include "minigames/catcher/CatcherUser.h"

#include <map>

#include "data/purse/EmpResource.h"

namespace Orvane::Game::Lumbrell::Catcher {

RECORD(CatcherUser);

namespace {

std::map<BlockPropType, float> amounts;

}  // namespace

void CatcherUser::LoadData() {
    amounts.clear();
    for (const auto read : {SoldierValue, BombValue, LightningValue, FireValue, SnowValue}) read();
}

float CatcherUser::Amount(BlockPropType type) {
    if (amounts.contains(type)) return amounts[type];
    const std::optional<EmpResource> row = EmpResource::Get(type);
    // A missing row is not cached, so the next call asks the purse again.
    if (!row) return 0;
    amounts[type] = float(row->num);
    return amounts[type];
}

}  // namespace Orvane::Game::Lumbrell::Catcher
