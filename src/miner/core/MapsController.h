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
    // Who reaches the first of these rows has passed; the ground begins below it, and the coins lie in that.
    static constexpr int GoalRow = H - 10, GroundRow = H - 9, RewardRow = H - 5;
    // The rows of the band, and how many of them lie above the miner.
    static constexpr int BandRows = 18, RowsAbove = 10;
    static constexpr float Cell = 0.64f;
    using Cells = std::array<std::array<Ref<Block>, H>, W>;

    // By column and row; an empty cell holds nothing.
    static Cells &Map();
    // The block of a cell; nothing for an empty one, or outside the grid.
    static Ref<Block> At(int x, int y);
    // The kind in a cell, as the rules of the grid ask for it.
    static BlockType KindAt(int x, int y);

    // ---- Level and band
    // The level that the miner is on, from 1.
    static int CurrentLvId();
    // Makes places and rows count for another level.
    static void SetCurrentLvId(int level);
    // The first row of the band.
    static int HEIGHT_TOP();
    // The last row of the band.
    static int HEIGHT_BOTTOM();
    // Both together.
    static Grid::Band Band() { return {HEIGHT_TOP(), HEIGHT_BOTTOM()}; }
    // Builds the first rows of the current level.
    static void SetupNewMap();
    // Lets the band follow the miner down.
    static void ResetStart(int y);
    // Moves the band to a row of the miner's and builds the rows that it lacks.
    static void SetupMap(int playerY);
    // Puts an object with a block into an empty cell.
    static void Put(Index cell, const Ref<Object> &made, float depth);
    // Takes every object off the grid.
    static void Clean();
    // The band as text, a line for each row.
    static std::string GetMapData();

    // ---- Places. Every level lies 100 rows below the one before.
    // The middle of a column, in the world.
    static float GetPosX(int x) { return Cell * float(x); }
    // The middle of a row of the current level, in the world.
    static float GetPosY(int y);
    // The row of the current level that an object is in.
    static int GetY(const Ref<Object> &object);
    // The rows between the surface and a height, over all levels.
    static float DepthOf(float height) { return std::max(0.f, -height / Cell); }

    // ---- Questions
    // The cells of one kind that hang together with this one.
    static std::vector<Index> GetAdjacentBlocks(int x, int y);
    // The four cells beside a cell.
    static std::array<Index, 4> GetNeighbours(Index index);
    // Whether a cell lies in the band and was not in the last group asked for.
    static bool checkIsRange(Index index);
    // Whether both are there and of one kind.
    static bool checkSameBlock(const Ref<Block> &a, const Ref<Block> &b);
    // Whether a block would stick to what stands in a cell, on either side of it.
    static bool CheckSameBlock(const Ref<Block> &block, int x, int y);
    static bool checkSameBlock_L(const Ref<Block> &block, int x, int y) { return CheckSameBlock(block, x, y); }
    static bool checkSameBlock_R(const Ref<Block> &block, int x, int y) { return CheckSameBlock(block, x, y); }
    // Whether it is there and solid.
    static bool IsBlock(const Ref<Block> &block);
    // Nothing that a miner could not walk into.
    static bool IsEmpty(const Ref<Block> &block) { return !IsBlock(block); }
    // Nothing at all, not even a find.
    static bool IsEmptyBlock(const Ref<Block> &block) { return !block; }
    // Whether it is there and a crystal.
    static bool isDiamond(const Ref<Block> &block);
    // By the tag of what a sensor touches.
    static bool IsDiamond(const Collider &collider);
    // Whether what a sensor touches is a treasure.
    static bool IsItem(const Collider &collider);

    // ---- Breaking
    // A list of cells with one score and one number; without `isTake` it costs health instead of scoring.
    static void DestroyBlock(const std::vector<Index> &list, bool isTake, bool isFalling);
    // Breaks one cell when its turn comes, and scores it.
    static void DestroyBlock(Index index);
    // A blow on a block that may take several.
    static void HitBlock(Index index);
    // Breaks one cell in this frame, and scores it.
    static void DestroyBlockImmediate(Index index);
    // Clears the cell only: whoever takes the diamond has the object.
    static void DestroyDiamond(Index index);

    // ---- Lists of cells
    // What stands in a cell and above it: all that breaks when it falls on the miner.
    static std::vector<Index> GetHitList(int x, int y);
    // What stands within three cells, the ground aside.
    static std::vector<Index> GetShockCrystalList(int x, int y);
    // The next eight things of a column from the miner's row down, the ground aside.
    static std::vector<Index> GetLightCrystalList(int x, int y = 0);
    // All cells of a kind in the band.
    static std::vector<Index> GetSameTypeBolcks(BlockType kind);
    // Those of them that are on the screen.
    static std::vector<Index> getSameTypeBolcksCenterOfPlayer(BlockType kind);

private:
    // Makes the objects of a row, once in a level.
    static void BuildRow(int row, float depth);
    // From the lower right cell to the upper left one.
    static std::vector<Index> SameKind(BlockType kind, int low, int high);

    static inline int currentLvId = 0, hStart = 0;
    static inline std::set<int> dicMap;
    static inline Grid::Marks visitedTemp{};
};

}  // namespace Orvane::Game::Lumbrell::Miner
