// The bag: a row for each kind in it.
#pragma once

#include <optional>
#include <vector>

#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class MinerBag {
public:
    int bag_id = 0;
    BlockType type{};
    int num = 0;
    bool buyed = false;
    // 1 for a treasure, -1 for a prop.
    int collected = 0;

    FIELDS(bag_id, type, num, buyed, collected)
    KEY(bag_id)

    // All rows.
    static std::vector<MinerBag> getBackpack();
    // The row of a kind, if the bag holds any.
    static std::optional<MinerBag> GetItem(BlockType propsType);
    // Puts so many of a kind in; `isCollected` marks treasures.
    static void Add(BlockType type, int number, bool isCollected, int lv);
    // Takes one out, and with the last one its row.
    static void UseBackpack(BlockType props);
    // The treasures, most of a kind first.
    static std::vector<MinerBag> GetItems();
    // How many props, and how many treasures.
    static int Count();
    static int ItemCount();
    // Empties the bag.
    static void Reset();
    static void Init() { Reset(); }
};

// The result of a sum over the bag.
struct PropsNumber {
    int propsCount = 0;
    FIELDS(propsCount)
};

}  // namespace Orvane::Game::Lumbrell::Miner
