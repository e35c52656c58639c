// Decides what a level holds and makes the object of each cell when the miner comes near.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/object.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

// A line of the level text.
struct LevelData {
    // Lists of kinds, one of which is chosen each time; a kind that stands there twice comes twice as often.
    std::vector<std::string> listLevel;
    int diamondNum = 0, energyNum = 0, itemNum = 0;
};
using LevelTable = std::map<int, LevelData>;

class GameLogicController : public Component {
public:
    // Made at first need, with the level text.
    static Ref<GameLogicController> Get();
    void Created() override;

    // Chooses the blocks of the current level and hides its diamonds, crystals and items.
    void InitLevelData();
    void InitLevelDiamond(int number);
    // A new object for a cell of the current level, or nothing.
    Ref<Object> GetLevelDataObj(int x, int y);
    Ref<Object> GetBlock(BlockType kind);
    // The next question for a cell makes the current level anew.
    void Clear() { listLevel.clear(); }
    static void Reset();

    static inline LevelTable dicLevelData;
    std::vector<BlockType> listLevel;
    // Waiting for a cell, and hidden in one.
    std::vector<BlockType> listLevelDiamond;
    std::map<Index, BlockType> dictDiamonds;

private:
    Ref<Object> GetGround(int x, int y);
    void ShowReward(const Ref<Object> &ground);

    static inline Ref<GameLogicController> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
