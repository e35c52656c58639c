// The treasures that lie in the mine: how each looks, and which of them levels hide.
#pragma once

#include <array>
#include <string>

#include "foundation/ui/SceneSingleton.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class ItemsController : public SceneSingleton<ItemsController> {
public:
    // What levels draw from.
    static const std::array<BlockType, 21> blockTypes;

    // A new object of this kind, or of any kind; a gold one where the kind has no look of its own.
    Ref<Object> GetBlockItem(BlockType subType, bool isRandom);
    // The kind's picture.
    static std::string GetIcon(BlockType type);
    // These three do nothing: the bag keeps the count.
    void Add() {}
    void Remove() {}
    void Reset() {}

    // The template that all kinds share; each puts its own picture into it.
    std::string itemTemplate = "Prefab/_BLOCK/blockItem";
    FIELDS(itemTemplate)
};

}  // namespace Orvane::Game::Lumbrell::Miner
