// So many of one thing that a run has brought, and the tables from which papers and equipment are drawn.
#pragma once

#include <vector>

#include "data/purse/BlockPropType.h"

namespace Orvane::Game::Lumbrell::Hero {

struct DroppedValue {
    BlockPropType type{};
    int value = 0;

    // A random drawing paper for attack pieces, and one of the health drop.
    static BlockPropType GetDrawingPaperAtk();
    static BlockPropType GetDrawingPaperHp();
    // A random piece of normal quality that adds attack, and one that adds health.
    static BlockPropType GetEquipmentAtk();
    static BlockPropType GetEquipmentHp();
    // So many different random papers, six at most, one of each.
    static std::vector<DroppedValue> GetRandomDroppedValue(int num);
    // Whether a code is one of the 26 pieces that can drop.
    static bool IsNormalEquipment(BlockPropType type);
};

}  // namespace Orvane::Game::Lumbrell::Hero
