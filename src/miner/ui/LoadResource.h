// Makes everything that the mine puts on the screen. Blocks that have left the grid come back further down, and break
// effects are played again instead of made anew.
#pragma once

#include <deque>
#include <string_view>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "miner/core/Block.h"

namespace Orvane::Game::Lumbrell::Miner {

class LoadResource : public LazySingleton<LoadResource> {
public:
    static constexpr std::string_view ObjectName = "LoadResourceManager";

    ENUM_IN_CLASS(groundlLocation, normal = 0, top = 1, bottom = 2)
    using Queue = std::deque<Ref<Block>>;

    // Parked blocks, the oldest first. Whoever takes a block off the grid puts it in.
    Queue QueenBlockBlue, QueenBlockGreen, QueenBlockRed, QueenBlockYellow, QueenBlockBronze;
    // The queue of a kind, or nothing for kinds that are not kept.
    Queue *QueueOf(BlockType kind);

    // ---- Blocks for the grid: a parked one, or a new one. Missing templates give nothing, here and below.
    // A block of each colour.
    Ref<Object> getBlockBlue() { return Take(BlockType::block_Blue); }
    Ref<Object> getBlockGreen() { return Take(BlockType::block_Green); }
    Ref<Object> getBlockRed() { return Take(BlockType::block_Red); }
    Ref<Object> getBlockYellow() { return Take(BlockType::block_Yellow); }
    // Rarely one with a lock or a key.
    Ref<Object> getBlockBronze();
    // One of the five kinds, at random.
    Ref<Object> GetRandomBlock();

    // ---- Always new ones
    // A block or crystal of a kind; a blue block for a kind without a template.
    Ref<Object> getBlock(BlockType kind);
    // A tile of the ground at a level's end.
    Ref<Object> getBlockGround(groundlLocation location);
    // The board at a level's end.
    Ref<Object> getLevelText() { return getPrefab("Prefab/_BLOCK/blockLevelText"); }
    // The tile that the coins lie on.
    Ref<Object> getBlockGoldCoin() { return getPrefab("Prefab/_BLOCK/blockGoldCoin"); }
    // A copy of any template.
    Ref<Object> getPrefab(std::string_view path) { return Instantiate(path); }
    // What introduces a kind of crystal; some have none.
    Ref<Object> getPopTip(BlockType kind);
    // An empty place of the bar.
    Ref<Object> getPropsItem() { return getPrefab("Prefab/_UI/propsItem"); }
    // The loading wheel.
    Ref<Object> getLoading() { return getPrefab("Prefab/loading"); }
    // The message over the mine.
    Ref<Object> getShow() { return getPrefab("Prefab/Show"); }
    // The mine's sounds.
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

    // The oldest parked block of a kind, or a new one.
    Ref<Object> Take(BlockType kind);

    // Blue, green, red, yellow, purple.
    Ring rings[5];
};

}  // namespace Orvane::Game::Lumbrell::Miner
