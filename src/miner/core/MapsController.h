// The mine itself: 8 columns and 100 rows a level, of which a band around the miner exists as objects.
#pragma once

#include <array>
#include <set>
#include <string>
#include <vector>

#include "miner/core/Block.h"
#include "miner/core/Grid.h"

class Collider;

namespace Orvane::Game::Lumbrell::Miner {

class MapsController {
public:
    static constexpr int W = Grid::Width, H = Grid::Height;
    static constexpr float Cell = 0.64f;
    using Cells = std::array<std::array<Ref<Block>, H>, W>;

    // By column and row; an empty cell holds nothing.
    static Cells &Map();
    static Ref<Block> At(int x, int y);
    // The kind in a cell, as the rules of the grid ask for it.
    static BlockType KindAt(int x, int y);

    // ---- Level and band
    static int CurrentLvId();
    static void SetCurrentLvId(int level);
    static int HEIGHT_TOP();
    static int HEIGHT_BOTTOM();
    static Grid::Band Band() { return {HEIGHT_TOP(), HEIGHT_BOTTOM()}; }
    // Builds the first rows of the current level.
    static void SetupNewMap();
    // Lets the band follow the miner down.
    static void ResetStart(int y);
    static void SetupMap(int playerY);
    // Puts an object with a block into an empty cell.
    static void Put(Index cell, const Ref<Object> &made, float depth);
    // Takes every object off the grid.
    static void Clean();
    // The band as text, a line for each row.
    static std::string GetMapData();

    // ---- Places. Every level lies 100 rows below the one before.
    static float GetPosX(int x) { return Cell * float(x); }
    static float GetPosY(int y);
    static int GetY(const Ref<Object> &object);

    // ---- Questions
    static std::vector<Index> GetAdjacentBlocks(int x, int y);
    static std::array<Index, 4> GetNeighbours(Index index);
    static bool checkIsRange(Index index);
    static bool checkSameBlock(const Ref<Block> &a, const Ref<Block> &b);
    static bool CheckSameBlock(const Ref<Block> &block, int x, int y);
    static bool checkSameBlock_L(const Ref<Block> &block, int x, int y) { return CheckSameBlock(block, x, y); }
    static bool checkSameBlock_R(const Ref<Block> &block, int x, int y) { return CheckSameBlock(block, x, y); }
    static bool IsBlock(const Ref<Block> &block);
    // Nothing that a miner could not walk into.
    static bool IsEmpty(const Ref<Block> &block) { return !IsBlock(block); }
    static bool IsEmptyBlock(const Ref<Block> &block) { return !block; }
    static bool isDiamond(const Ref<Block> &block);
    // By the tag of what a sensor touches.
    static bool IsDiamond(const Collider &collider);
    static bool IsItem(const Collider &collider);

    // ---- Breaking
    // A list of cells with one score and one number; without `isTake` it costs health instead of scoring.
    static void DestroyBlock(const std::vector<Index> &list, bool isTake, bool isFalling);
    static void DestroyBlock(Index index);
    static void HitBlock(Index index);
    static void DestroyBlockImmediate(Index index);
    // Clears the cell only: whoever takes the diamond has the object.
    static void DestroyDiamond(Index index);

    // ---- Lists of cells
    static std::vector<Index> GetHitList(int x, int y);
    static std::vector<Index> GetShockCrystalList(int x, int y);
    static std::vector<Index> GetLightCrystalList(int x, int y = 0);
    static std::vector<Index> GetSameTypeBolcks(BlockType kind);
    static std::vector<Index> getSameTypeBolcksCenterOfPlayer(BlockType kind);

private:
    static void BuildRow(int row, float depth);
    static std::vector<Index> SameKind(BlockType kind, int low, int high);

    static inline int currentLvId = 0, hStart = 0;
    static inline std::set<int> dicMap;
    static inline Grid::Marks visitedTemp{};
};

}  // namespace Orvane::Game::Lumbrell::Miner
