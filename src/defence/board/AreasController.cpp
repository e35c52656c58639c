/*
 * Keeps the map from cells to blocks, along with the bounds, the placement spots and the road
 * cells, all in statics of this file. Push and PushForce both register through Enter, and Settle,
 * Replace and Claim build on Push. Lookups go through At, which treats a destroyed block as
 * absent, so a stale entry does not hold its cell. CalculateTerritory ties these together: it
 * scans the bounds, claims enclosed cells, recounts and then lays spots.
 */
#include "defence/board/AreasController.h"

#include <algorithm>
#include <limits>

#include "defence/board/BoardHud.h"
#include "defence/board/BoardMode.h"
#include "defence/board/Layers.h"
#include "defence/board/chain/Character.h"
#include "defence/board/land/LandsResourcesController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(AreasController, "Defence.AreasController");

namespace {

// Three of four directions suffice, so a cell with one open side still counts as enclosed.
constexpr int WallsThatEnclose = 3;

// The bounds start at 0, so cell (0, 0) is inside them even when nothing stands there. They only
// widen as blocks enter; pulling a block does not shrink them.
struct Board {
    AreasController::Blocks dicCharacters;
    std::vector<Ref<Character>> listCharacters;
    std::map<BoardCell, Ref<BlockPlace>> dicPlaces;
    int left = 0, right = 0, top = 0, down = 0;
};
Board board;
std::set<BoardCell> dicPaths;
int area = 0;

// Whether a cell is open for the next idiom.
bool IsExplorer(int x, int y) { return BoardMode::Current().IsHasEplorer(x, y); }

// The kind of the block on a cell; EMPTY without one.
BlockType KindAt(int x, int y) {
    // EMPTY does not prove that a cell is free, since BaseBlock::GoldGain puts down a block of
    // that very type. IsFree asks for the block itself.
    const Ref<BaseBlock> block = AreasController::At({x, y});
    return block ? block->type : BlockType::EMPTY;
}

// Registers a block under its key.
void Enter(const Ref<BaseBlock> &block, float depth, bool recount) {
    board.left = std::min(board.left, block->x);
    board.right = std::max(board.right, block->x);
    board.down = std::min(board.down, block->y);
    board.top = std::max(board.top, block->y);
    // The block has to be in the map before the lookup below, because GetCharacter finds tiles
    // through it.
    board.dicCharacters[block->key] = block;
    if (const Ref<Character> tile = AreasController::GetCharacter(block->x, block->y)) {
        BoardMode::Current().AddMapNode(block->key, block);
        // The number is taken before the tile is added, so the first tile gets 0. Tiles that leave
        // stay in the list, which keeps later numbers from repeating.
        tile->SetNum(AreasController::Num());
        board.listCharacters.push_back(tile);
    }
    block->SetPosition(block->key.Place(depth));
    if (recount) AreasController::GetAreas();
}

// Whether enough of the four rays from a cell meet a wall.
bool IsEnclosed(BoardCell cell) {
    const auto meetsWall = [cell](Vec2 way) {
        // The rays have no length limit, so a wall far away encloses a cell as well as one next to
        // it.
        return bool(Physics::Ray(cell.Place(), way, std::numeric_limits<float>::infinity(), BoardLayer::BlockMask));
    };
    return std::ranges::count_if(AppConstant::Vector2s, meetsWall) >= WallsThatEnclose;
}

// A new spot on a cell.
Ref<BlockPlace> LaySpot(BoardCell cell) {
    const Ref<BlockPlace> spot = LandsResourcesController::GetPlaceObj();
    if (!spot) return {};
    spot->PutAt(cell);
    board.dicPlaces[cell] = spot;
    BoardHud::AddLandPlace(spot->object);
    return spot;
}

}  // namespace

void AreasController::Created() {
    SceneSingleton::Created();
    // Reset covers just the board struct, so the road cells and the last count are cleared
    // separately.
    Reset();
    dicPaths.clear();
    area = 0;
}

void AreasController::Reset() { board = {}; }

// ---- On and off the board

bool AreasController::Push(const Ref<BaseBlock> &block, bool area) {
    // The key is set even when the push is then refused. Pull compares the block itself, so a
    // refused block cannot remove the one that holds the cell.
    block->key = block->Cell();
    if (At(block->key)) return false;
    // Plain land lies at depth 0 and everything else at BlockDepth, so a block's type must be set
    // before it is pushed.
    Enter(block, block->type == BlockType::Land ? 0 : BlockDepth, area);
    return true;
}

bool AreasController::PushForce(const Ref<BaseBlock> &block, bool area) {
    block->key = block->Cell();
    // Pushing a block again onto its own cell must not destroy it, hence the comparison. Losing a
    // tile is logged, but it is replaced all the same.
    if (const Ref<BaseBlock> old = At(block->key); old && old != block) {
        if (old->type == BlockType::CHARACTER)
            Log::Error(Format(" PushForce BlockType.CHARACTER  _key ={0}-{1}", block->x, block->y));
        Destroy(old->object);
    }
    Enter(block, BlockDepth, area);
    return true;
}

void AreasController::Pull(const Ref<BaseBlock> &block, bool isDestroy) {
    if (!block || At(block->key) != block) return;
    // Neither the bounds nor the stored count follow; Area keeps its old value until the next
    // recount.
    board.dicCharacters.erase(block->key);
    if (isDestroy) Destroy(block->object);
}

bool AreasController::Settle(const Ref<BaseBlock> &block, BoardCell cell) {
    block->PutAt(cell);
    if (Push(block, true)) return true;
    // After a false result the block is destroyed, so the caller must not go on using it.
    Destroy(block->object);
    return false;
}

bool AreasController::Replace(const Ref<BaseBlock> &block, const Ref<BaseBlock> &successor) {
    const BoardCell cell = block->Cell();
    // The cell has to be freed first, or Settle would find it taken and destroy the successor. The
    // old block is destroyed separately because Pull does nothing for a block that is not
    // registered there.
    Pull(block, false);
    Destroy(block->object);
    return Settle(successor, cell);
}

void AreasController::Claim(const Ref<BaseBlock> &block, BoardCell cell) {
    if (const Ref<Object> gate = BoardMode::Current().GateAt(cell)) block->AddItem(GoodType::GATE, gate);
    Settle(block, cell);
}

void AreasController::CalculateTerritory(bool onSuccess) {
    using Lands = LandsResourcesController;
    const bool farmland = BoardMode::Current().IsFarmland();
    // The last column and the top row are left out: with left -2 and right 3, x runs from -2 to 2.
    // Claimed cells lie within the bounds, so claiming does not widen the scan.
    for (int x = board.left; x < board.right; ++x)
        for (int y = board.down; y < board.top; ++y) {
            if (!IsFreeGround(x, y) || !IsEnclosed({x, y})) continue;
            if (farmland) Claim(Lands::GetBlockCrop(), {x, y});
            else Claim(Lands::GetLandEmpty(), {x, y});
        }
    BoardMode::Current().TerritoryGrown(onSuccess);
    // Counting after the mode's hook makes Area match the board as the hook left it.
    GetAreas();
    if (farmland) return;
    // With left -2 and right 3, spots go from column -1 to 4. The rows include the margin at both
    // ends.
    for (int x = LEFT() + 2; x <= RIGHT(); ++x)
        for (int y = DOWN(); y <= TOP(); ++y) PushPlace(x, y);
}

// ---- What stands where

const AreasController::Blocks &AreasController::BLOCKS() {
    // Destroyed blocks are dropped first, so sizes and loops see live ones only. The result is the
    // board's own map, so a loop over it must not pull the block it is standing on.
    std::erase_if(board.dicCharacters, [](const auto &entry) { return !entry.second; });
    return board.dicCharacters;
}

Ref<BaseBlock> AreasController::At(BoardCell cell) {
    const auto found = board.dicCharacters.find(cell);
    return found == board.dicCharacters.end() ? nullptr : found->second.Live();
}

Ref<Character> AreasController::GetCharacter(int x, int y) {
    return IsCharacters(x, y) ? dynamic_cast<Character *>(At({x, y}).Live()) : nullptr;
}

int AreasController::GetIdiomId(int x, int y) {
    const Ref<Character> tile = GetCharacter(x, y);
    return tile ? tile->idiom_id : 0;
}

const std::vector<Ref<Character>> &AreasController::GetCharactersList() { return board.listCharacters; }

std::vector<Ref<BaseBlock>> AreasController::SelectSame(int idiomId) {
    // The tiles are copied out, so a caller may pull them while going through the result.
    std::vector<Ref<BaseBlock>> tiles;
    for (const auto &[cell, block] : BLOCKS())
        if (block->IsHome(idiomId)) tiles.push_back(block);
    return tiles;
}

Ref<BlockLand> AreasController::GetOutermostActive() {
    Ref<BlockLand> outermost;
    for (const auto &[cell, block] : BLOCKS()) {
        const Ref<BlockLand> land = block->Get<BlockLand>();
        if (!land || land->sub_type != BlockPropType::MainLand) continue;
        // The count is rebuilt from zero on every call and lies between 0 and 4; an explorer next
        // door counts as taken. On a tie the land that comes first in the map's order wins.
        land->num = 0;
        for (const Vec2 way : AppConstant::Vector2s)
            if (!IsFreeGround(cell.x + int(way.x), cell.y + int(way.y))) ++land->num;
        if (!outermost || land->num < outermost->num) outermost = land;
    }
    return outermost;
}

// ---- Tests of a cell

bool AreasController::IsCharacters(int x, int y) { return KindAt(x, y) == BlockType::CHARACTER; }

bool AreasController::IsCharacters(BoardCell key, int idiom_id) {
    // The first test guarantees that At finds a block, so its result can be used without a check.
    return IsCharacters(key.x, key.y) && (idiom_id < 1 || At(key)->IsHome(idiom_id));
}

bool AreasController::IsCharactersOrEplorer(int x, int y) { return IsCharacters(x, y) || IsExplorer(x, y); }

bool AreasController::IsFreeGround(int x, int y) { return IsFree(x, y) && !IsExplorer(x, y); }

bool AreasController::IsBuildable(int x, int y) {
    const BlockType kind = KindAt(x, y);
    return !IsCharactersOrEplorer(x, y) && kind != BlockType::MAIN && kind != BlockType::Gate;
}

bool AreasController::IsCharactersAdnPaths(int x, int y) {
    const bool isLand = !IsFree(x, y) && !IsCharacters(x, y);
    // An explorer outranks the road: a cell that is both gives false.
    return (dicPaths.contains({x, y}) || isLand) && !IsExplorer(x, y);
}

bool AreasController::IsPlanting(int x, int y) {
    const BlockType kind = KindAt(x, y);
    if (kind == BlockType::CHARACTER || kind == BlockType::Animal) return false;
    // An empty crop is accepted before the explorer test is reached.
    if (kind == BlockType::Crop && At({x, y})->sub_type == BlockPropType::Empty) return true;
    return !IsExplorer(x, y);
}

// ---- Size

int AreasController::LEFT() { return board.left - 1; }
int AreasController::RIGHT() { return board.right + 1; }
int AreasController::TOP() { return board.top + 1; }
int AreasController::DOWN() { return board.down - 1; }
int AreasController::GetRandom_X() { return Random::Range(board.left, board.right); }
// With top 2 and down -1 it draws 0 to 2, which gives the rows 2 down to 0.
int AreasController::GetRandom_Y() { return board.top - Random::Range(0, board.top - board.down); }
int AreasController::GetLandCount() { return int(BLOCKS().size()); }
int AreasController::Area() { return area; }

int AreasController::GetAreas() {
    area = GetLandCount();
    return area;
}

int AreasController::GetLandEmpty() {
    // Land put down by BaseBlock::ResetLand has the sub type Empty, so it is not counted.
    return int(std::ranges::count(BLOCKS(), BlockPropType::MainLand,
                                  [](const auto &entry) { return entry.second->sub_type; }));
}

// ---- The road, and spots for weapons

void AreasController::ResetPaths(const std::vector<Path> &paths) {
    dicPaths.clear();
    for (const Path &step : paths) dicPaths.insert(step.Cell());
}

void AreasController::PushPlace(int x, int y) {
    if (IsCharactersOrEplorer(x, y)) return;
    // Indexing creates an empty entry for an unknown cell. It stays empty if LaySpot gets no
    // object, which is why readers of this map must check the spot.
    if (const Ref<BlockPlace> spot = board.dicPlaces[{x, y}]) spot->PlayBlink();
    else LaySpot({x, y});
}

void AreasController::PushBattlefield(int x, int y) {
    Ref<BlockPlace> spot = board.dicPlaces[{x, y}];
    if (!spot) spot = LaySpot({x, y});
    if (spot) spot->PlayFlash();
}

void AreasController::SetBattlefield() {
    for (int x = -3; x <= 3; ++x)
        for (int y = -4; y <= 0; ++y) PushBattlefield(x, y);
}

std::optional<BoardCell> AreasController::NearestFreePlace(Vec2 point) {
    std::optional<BoardCell> nearest;
    for (const auto &[cell, spot] : board.dicPlaces) {
        // Land may lie under a spot, but any other block rules it out, as does an explorer on bare
        // ground.
        if (!spot || (!IsFreeGround(cell.x, cell.y) && KindAt(cell.x, cell.y) != BlockType::Land)) continue;
        if (!nearest || Distance(cell.Place(), point) < Distance(nearest->Place(), point)) nearest = cell;
    }
    return nearest;
}

void AreasController::ClearPlaces() { board.dicPlaces.clear(); }

}  // namespace Orvane::Game::Lumbrell
