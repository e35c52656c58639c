// What the orders of an item do at its own moments, each moment a table from the order's kind to its handler.
#pragma once

#include "lucky/board/BlockItem.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemOrders {
public:
    // Carries out an order after the reels have stopped.
    static void Act(BlockItem &item, const PropItemData &order);
    // Whether an order needs a group of symbols of which one is missing; the item's later spin orders wait too.
    static bool IsWaitingForGroup(const PropItemData &order);
    // Whether an order earns its gold in this spin.
    static bool Earns(const LuckyPropItem &item, const PropItemData &order);
    // Whether an order acts when the player uses the item up.
    static bool IsUse(const PropItemData &order);
    // Carries out such an order.
    static void Use(BlockItem &item, const PropItemData &order);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
