// The loot that a result shows, saved until it is in the purse. A win is saved at once and pays its first rewards only
// once, so closing the game before the claim must not lose them.
#pragma once

#include <vector>

#include "engine/fields.h"
#include "hero/battle/DroppedValue.h"

namespace Orvane::Game::Lumbrell::Hero {

struct HeroUnclaimedLoot {
    int id = 0;
    BlockPropType type{};
    int value = 0;

    FIELDS(id, type, value)
    KEY(id)

    // Saves this loot in the place of what was saved. Pieces are left out: only the server gives them.
    static void Keep(const std::vector<DroppedValue> &loot);
    // Answers the saved loot, and forgets it.
    static std::vector<DroppedValue> Take();
};

}  // namespace Orvane::Game::Lumbrell::Hero
