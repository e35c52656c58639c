// The land board: which block stands on which cell. It has no edge, and grows with what is put on it.
#pragma once

#include <map>
#include <set>
#include <vector>

#include "defence/board/BaseBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class Character;

// A block that was destroyed without being pulled counts as gone. An explorer is a cell open for the next idiom.
class AreasController : public SceneSingleton<AreasController> {
public:
    using Blocks = std::map<BoardCell, Ref<BaseBlock>>;

    // Begins with an empty board.
    void Created() override;
    // Forgets all blocks, spots and bounds.
    static void Reset();

    // ---- On and off the board
    // Puts a block on the cell of its `x` and `y`, with `area` recounting the board; false when that is taken.
    static bool Push(const Ref<BaseBlock> &block, bool area);
    // Like Push, but what stands on the cell is destroyed.
    static bool PushForce(const Ref<BaseBlock> &block, bool area);
    // Takes a block off its cell; nothing happens when another one stands there.
    static void Pull(const Ref<BaseBlock> &block, bool isDestroy);
    // Puts a new block on a cell and recounts; when that is taken the block is destroyed and the result false.
    static bool Settle(const Ref<BaseBlock> &block, BoardCell cell);
    // Destroys a block and settles another in its cell.
    static bool Replace(const Ref<BaseBlock> &block, const Ref<BaseBlock> &successor);
    // Settles new territory, under the gate that may stand there.
    static void Claim(const Ref<BaseBlock> &block, BoardCell cell);
    // Claims every free cell that has walls in three directions, then lays the placement spots.
    static void CalculateTerritory(bool onSuccess);

    // ---- What stands where
    // Every block by its cell.
    static const Blocks &BLOCKS();
    // The block on a cell, or nothing.
    static Ref<BaseBlock> At(BoardCell cell);
    // Alias of At.
    static Ref<BaseBlock> GetBaseBlock(int x, int y) { return At({x, y}); }
    // The block on a cell; nothing means that one can walk there.
    static Ref<BaseBlock> IsFreePath(int x, int y) { return At({x, y}); }
    // The tile on a cell, or nothing.
    static Ref<Character> GetCharacter(int x, int y);
    // Alias of GetCharacter.
    static Ref<Character> GetAvtive(int x, int y) { return GetCharacter(x, y); }
    // The last idiom of the tile on a cell, or 0.
    static int GetIdiomId(int x, int y);
    // The tiles in the order in which they were laid, also those that have left.
    static const std::vector<Ref<Character>> &GetCharactersList();
    // How many those are.
    static int Num() { return int(GetCharactersList().size()); }
    // The tiles of an idiom.
    static std::vector<Ref<BaseBlock>> SelectSame(int idiomId);
    // The enclosed land with the fewest taken neighbours; each keeps its count in `num`.
    static Ref<BlockLand> GetOutermostActive();

    // ---- Tests of a cell
    // A tile stands there.
    static bool IsCharacters(int x, int y);
    // A tile of this idiom stands there; below 1, of any.
    static bool IsCharacters(BoardCell key, int idiom_id = 0);
    // A tile or an explorer stands there.
    static bool IsCharactersOrEplorer(int x, int y);
    // No block stands there.
    static bool IsFree(int x, int y) { return !At({x, y}); }
    // Alias of IsFree.
    static bool IsNotCharacters(int x, int y) { return IsFree(x, y); }
    // Neither a block nor an explorer stands there.
    static bool IsFreeGround(int x, int y);
    // No explorer, tile, gate or main block stands there.
    static bool IsBuildable(int x, int y);
    // It is road, or holds a block other than a tile, and no explorer stands there.
    static bool IsCharactersAdnPaths(int x, int y);
    // Like IsCharactersAdnPaths, but false in a scene without a board.
    static bool IsLandAdnPaths(int x, int y) { return Get() && IsCharactersAdnPaths(x, y); }
    // Something may be planted there.
    static bool IsPlanting(int x, int y);

    // ---- Size
    // The bounds of all cells that were ever taken and of cell (0, 0), with a margin of one.
    static int LEFT();
    static int RIGHT();
    static int TOP();
    static int DOWN();
    // A random column within the bounds, but for the last.
    static int GetRandom_X();
    // A random row within the bounds, but for the lowest.
    static int GetRandom_Y();
    // The number of blocks.
    static int GetLandCount();
    // Counts them anew for `Area`.
    static int GetAreas();
    // The number of blocks at the last count.
    static int Area();
    // The number of blocks of enclosed land.
    static int GetLandEmpty();

    // ---- The road, and spots for weapons
    // Notes which cells the enemies' roads cover.
    static void ResetPaths(const std::vector<Path> &paths);
    // Lays a spot on a cell without tile or explorer, or lets the one there blink.
    static void PushPlace(int x, int y);
    // Lays a spot on any cell and lets it flash.
    static void PushBattlefield(int x, int y);
    // Does that for a field of seven by five cells.
    static void SetBattlefield();
    // The spot nearest to a point among those on which nothing stands but plain land.
    static std::optional<BoardCell> NearestFreePlace(Vec2 point);
    // Forgets the spots; their objects stay.
    static void ClearPlaces();
};

}  // namespace Orvane::Game::Lumbrell
