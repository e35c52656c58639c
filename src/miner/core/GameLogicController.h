// Decides what a level holds and makes the object of each cell when the miner comes near.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

// A line of the level text.
struct LevelData {
    // Lists of kinds, one of which is chosen each time; a kind that stands there twice comes twice as often.
    std::vector<std::string> listLevel;
    int diamondNum = 0, energyNum = 0, itemNum = 0;
};
using LevelTable = std::map<int, LevelData>;

class GameLogicController : public LazySingleton<GameLogicController> {
public:
    static constexpr std::string_view ObjectName = "GameLogicController";

    // Reads the level text.
    void Created() override;

    // Chooses the blocks of the current level and hides its diamonds, crystals and items.
    void InitLevelData();
    // Draws so many random diamonds to be hidden.
    void InitLevelDiamond(int number);
    // A new object for a cell of the current level, or nothing.
    Ref<Object> GetLevelDataObj(int x, int y);
    // An object of a kind for the grid, from its pool where it has one.
    Ref<Object> GetBlock(BlockType kind);
    // The next question for a cell makes the current level anew.
    void Clear() { listLevel.clear(); }
    // Forgets the blocks and finds of the present level.
    static void Reset();

    static inline LevelTable dicLevelData;
    std::vector<BlockType> listLevel;
    // Waiting for a cell, and hidden in one.
    std::vector<BlockType> listLevelDiamond;
    std::map<Index, BlockType> dictDiamonds;

private:
    // A tile of the ground at the level's end, with the board or the coins that hang on it.
    Ref<Object> GetGround(int x, int y);
    // Lays the level's coins on the ground, pays them and says how many they are.
    void ShowReward(const Ref<Object> &ground);
};

}  // namespace Orvane::Game::Lumbrell::Miner
