// Makes every block, effect and button of the mine; blocks that left the grid come back from their pools.
#pragma once

#include <deque>
#include <string_view>

#include "engine/object.h"
#include "miner/core/Block.h"

namespace Orvane::Game::Lumbrell::Miner {

class LoadResource : public Component {
public:
    ENUM_IN_CLASS(groundlLocation, normal = 0, top = 1, bottom = 2)

    // Made at first need.
    static Ref<LoadResource> Instance();

    std::deque<Ref<Block>> QueenBlockBlue, QueenBlockGreen, QueenBlockRed, QueenBlockYellow, QueenBlockBronze;

    Ref<Object> getBlockBlue();
    Ref<Object> getBlockGreen();
    Ref<Object> getBlockRed();
    Ref<Object> getBlockYellow();
    Ref<Object> getBlockBronze();
    Ref<Object> GetRandomBlock();
    Ref<Object> getBlock(BlockType kind);
    Ref<Object> getBlockGround(groundlLocation location);
    Ref<Object> getLevelText();
    Ref<Object> getBlockGoldCoin();
    Ref<Object> getPrefab(std::string_view path);
    Ref<Object> getPopTip(BlockType kind);
    Ref<Object> getPropsItem();
    Ref<Object> getLoading();
    Ref<Object> getShow();
    Ref<Object> getAudioManager();
    Ref<Object> getSoul();
    Ref<Object> getEnchant(bool immediately);
    Ref<Object> loadWaveEffect(BlockType kind);
    void loadEffect(const Ref<Block> &block);
};

}  // namespace Orvane::Game::Lumbrell::Miner
