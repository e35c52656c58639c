// Makes everything that the mine puts on the screen. Blocks that have left the grid come back further down, and break
// effects are played again instead of made anew.
#pragma once

#include <deque>
#include <string_view>
#include <vector>

#include "miner/core/Block.h"

namespace Orvane::Game::Lumbrell::Miner {

class LoadResource : public Component {
public:
    ENUM_IN_CLASS(groundlLocation, normal = 0, top = 1, bottom = 2)
    using Queue = std::deque<Ref<Block>>;

    // Made at first need; it ends with its scene.
    static Ref<LoadResource> Instance();

    // Parked blocks, the oldest first. Whoever takes a block off the grid puts it in.
    Queue QueenBlockBlue, QueenBlockGreen, QueenBlockRed, QueenBlockYellow, QueenBlockBronze;
    // The queue of a kind, or nothing for kinds that are not kept.
    Queue *QueueOf(BlockType kind);

    // ---- Blocks for the grid: a parked one, or a new one. Missing templates give nothing, here and below.
    Ref<Object> getBlockBlue() { return Take(BlockType::block_Blue); }
    Ref<Object> getBlockGreen() { return Take(BlockType::block_Green); }
    Ref<Object> getBlockRed() { return Take(BlockType::block_Red); }
    Ref<Object> getBlockYellow() { return Take(BlockType::block_Yellow); }
    // Rarely one with a lock or a key.
    Ref<Object> getBlockBronze();
    Ref<Object> GetRandomBlock();

    // ---- Always new ones
    Ref<Object> getBlock(BlockType kind);
    Ref<Object> getBlockGround(groundlLocation location);
    Ref<Object> getLevelText() { return getPrefab("Prefab/_BLOCK/blockLevelText"); }
    Ref<Object> getBlockGoldCoin() { return getPrefab("Prefab/_BLOCK/blockGoldCoin"); }
    Ref<Object> getPrefab(std::string_view path) { return Instantiate(path); }
    // What introduces a kind of crystal; some have none.
    Ref<Object> getPopTip(BlockType kind);
    Ref<Object> getPropsItem() { return getPrefab("Prefab/_UI/propsItem"); }
    Ref<Object> getLoading() { return getPrefab("Prefab/loading"); }
    Ref<Object> getShow() { return getPrefab("Prefab/Show"); }
    Ref<Object> getAudioManager() { return getPrefab("Prefab/AudioManager"); }
    // Gone after 10 seconds.
    Ref<Object> getSoul();
    // Around the miner: red for a crystal that works at once, blue for one from the bag.
    Ref<Object> getEnchant(bool immediately);
    // Before the camera, while all blocks of a colour break.
    Ref<Object> loadWaveEffect(BlockType kind);
    // Dust and splinters where a block stands. Each colour has only so many; then the oldest is played again.
    void loadEffect(const Ref<Block> &block);

    int particCount = 10;

    FIELDS(particCount)

private:
    struct Ring {
        std::vector<Ref<Object>> members;
        size_t next = 0;
    };

    Ref<Object> Take(BlockType kind);

    static inline Ref<LoadResource> instance;
    // Blue, green, red, yellow, purple.
    Ring rings[5];
};

}  // namespace Orvane::Game::Lumbrell::Miner
