// Takes broken objects away, one in a frame, and gives blocks back to their pools.
#pragma once

#include <deque>

#include "foundation/ui/SceneSingleton.h"
#include "miner/core/Block.h"

namespace Orvane::Game::Lumbrell::Miner {

class DestoryManager : public LazySingleton<DestoryManager> {
public:
    static constexpr std::string_view ObjectName = "DestoryManager";

    // Breaks the block that has waited longest.
    void Frame() override;

    // Waits for its turn, then breaks with its effect.
    void Queue(const Ref<Block> &block);
    // Parks a block in its pool, or destroys it when its kind has none.
    void pushBlock(const Ref<Block> &block);
    // Without an effect.
    void destroyObj(const Ref<Object> &object);
    void destroyObjEffect(const Ref<Object> &object) { destroyObj(object); }
    // At once, with its effect.
    void DestroyBlock(const Ref<Block> &block);
    void DestroyBlockNoEffect(const Ref<Block> &block) { DestroyBlock(block); }
    void DestroySelfImmediate(const Ref<Block> &block) { DestroyBlock(block); }

private:
    std::deque<Ref<Block>> listDestory;
};

}  // namespace Orvane::Game::Lumbrell::Miner
