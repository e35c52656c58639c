// Takes broken objects away, one in a frame, and gives blocks back to their pools.
#pragma once

#include <deque>

#include "miner/core/Block.h"

namespace Orvane::Game::Lumbrell::Miner {

class DestoryManager : public Component {
public:
    // Made at first need.
    static Ref<DestoryManager> Instance();
    void Created() override { instance = this; }
    void Frame() override;

    // Waits for its turn, then breaks with its effect.
    void Queue(const Ref<Block> &block);
    void pushBlock(const Ref<Block> &block);
    // Without an effect.
    void destroyObj(const Ref<Object> &object);
    void destroyObjEffect(const Ref<Object> &object) { destroyObj(object); }
    // At once, with its effect.
    void DestroyBlock(const Ref<Block> &block);
    void DestroyBlockNoEffect(const Ref<Block> &block) { DestroyBlock(block); }
    void DestroySelfImmediate(const Ref<Block> &block) { DestroyBlock(block); }

private:
    static inline Ref<DestoryManager> instance;
    std::deque<Ref<Block>> listDestory;
};

}  // namespace Orvane::Game::Lumbrell::Miner
