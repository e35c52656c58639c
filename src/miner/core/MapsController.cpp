/*
 * Holds the blocks of the current level in one grid of columns and rows, and makes its rows in a
 * band that moves down with the miner. The setup methods place the band through hStart, and
 * BuildRow then asks GameLogicController for each cell and remembers the row in dicMap, so that it
 * is made once. Breaking hands the object to DestoryManager and empties the cell; the two belong
 * together. Questions about groups and sticking go to the functions of Grid, which see the cells
 * through KindAt.
 */
#include "miner/core/MapsController.h"

#include "engine/format.h"
#include "engine/physics.h"
#include "foundation/assets/DamageFlashController.h"
#include "miner/core/DestoryManager.h"
#include "miner/core/GameLogicController.h"
#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"
#include "miner/ui/AudioManager.h"

namespace Orvane::Game::Lumbrell::Miner {

using Type = BlockType;

namespace {

// Empties a cell and leaves its object alone.
void Clear(Index cell) { MapsController::Map()[size_t(cell.x)][size_t(cell.y)] = {}; }

// Whether a tag is among the given ones.
bool IsOneOf(std::string_view tag, std::initializer_list<std::string_view> tags) {
    return std::find(tags.begin(), tags.end(), tag) != tags.end();
}

}  // namespace

// One grid for the whole program, made at the first call. Callers get a reference, so a change is
// seen at once by the next KindAt.
MapsController::Cells &MapsController::Map() {
    static Cells cells;
    return cells;
}

// A place outside the grid answers like an empty cell, so callers may ask for neighbours beyond
// the edge.
Ref<Block> MapsController::At(int x, int y) {
    return x >= 0 && x < W && y >= 0 && y < H ? Map()[size_t(x)][size_t(y)] : Ref<Block>();
}

BlockType MapsController::KindAt(int x, int y) {
    const Block *block = At(x, y).Live();
    return block ? block->blockType : Type::empty;
}

// ---- Level and band

int MapsController::CurrentLvId() { return currentLvId = std::max(currentLvId, 1); }
// Stored as given; CurrentLvId raises anything below 1 when it is read, so the places of level 1
// begin at height 0.
void MapsController::SetCurrentLvId(int level) { currentLvId = level; }

// A negative start is corrected in hStart itself, one too far down only in the answer. The band
// thus stops moving BandRows before the end of the grid.
int MapsController::HEIGHT_TOP() {
    hStart = std::max(hStart, 0);
    return std::min(hStart, H - BandRows);
}

// The limit matters only at the very end: with the top at H - BandRows the sum would be H, one
// past the last row.
int MapsController::HEIGHT_BOTTOM() { return std::min(HEIGHT_TOP() + BandRows, H - 1); }

void MapsController::BuildRow(int row, float depth) {
    // The range is tested first, so rows outside never enter dicMap. A row already there is left
    // alone; otherwise dug cells would fill again whenever the band is set up.
    if (row < 0 || row >= H || !dicMap.insert(row).second) return;
    for (int x = 0; x < W; ++x) Put({x, row}, GameLogicController::Get()->GetLevelDataObj(x, row), depth);
}

// Nothing, or an object without a Block, leaves the cell as it was. The cell must lie in the grid,
// and an earlier block there is only forgotten, not destroyed. X and Y of the block must agree
// with its cell, as others read its place from them.
void MapsController::Put(Index cell, const Ref<Object> &made, float depth) {
    const Ref<Block> block = made ? made->Get<Block>() : Ref<Block>();
    if (!block) return;
    block->X = cell.x;
    block->Y = cell.y;
    made->SetPosition({GetPosX(cell.x), GetPosY(cell.y), depth});
    Map()[size_t(cell.x)][size_t(cell.y)] = block;
}

// Forgetting the built rows lets them be made again, but blocks still in the grid are not removed
// here; Clean does that. Building begins at row 1.
void MapsController::SetupNewMap() {
    hStart = 0;
    dicMap.clear();
    for (int row = HEIGHT_TOP() + 1; row <= HEIGHT_BOTTOM() + 1; ++row) BuildRow(row, 1);
}

void MapsController::SetupMap(int playerY) {
    hStart = playerY - RowsAbove;
    // Two rows below the band are always ready.
    for (int row = HEIGHT_TOP(); row <= HEIGHT_BOTTOM() + 2; ++row) BuildRow(row, 2);
}

void MapsController::ResetStart(int y) {
    // The band only moves down. A miner who climbs changes nothing.
    if (HEIGHT_TOP() >= y - RowsAbove) return;
    SetupMap(y);
    for (int row = 0; row < HEIGHT_TOP(); ++row)
        for (int x = 0; x < W; ++x)
            if (const Ref<Block> block = At(x, row)) {
                // Rows above the band give up their objects but stay in dicMap, so they are not
                // built again in this level.
                DestoryManager::Instance()->destroyObj(block->object);
                Clear({x, row});
            }
}

void MapsController::Clean() {
    for (auto &column : Map())
        for (Ref<Block> &cell : column) {
            // Covers the whole grid, not just the band. The built rows stay noted, so new ones
            // need SetupNewMap.
            if (cell) DestoryManager::Instance()->destroyObjEffect(cell->object);
            cell = {};
        }
}

// One line for each row of the band without its last: a line break, the row, "#", then the number
// of each kind with a comma behind it, the last one included.
std::string MapsController::GetMapData() {
    std::string text;
    for (int row = HEIGHT_TOP(); row < HEIGHT_BOTTOM(); ++row) {
        text += "\n" + std::to_string(row) + "#";
        for (int x = 0; x < W; ++x) text += std::to_string(int(KindAt(x, row))) + ",";
    }
    return text;
}

// ---- Places

float MapsController::GetPosY(int y) { return float(-0.64 * y - 0.64 * H * (CurrentLvId() - 1)); }

// Undoes GetPosY for the current level: at -3.2 in level 1 it gives 3.2 / 0.64 = 5.
int MapsController::GetY(const Ref<Object> &object) {
    return ToInt((-double(object->Position().y) - 0.64 * H * (CurrentLvId() - 1)) / 0.64);
}

// ---- Questions

std::vector<Index> MapsController::GetAdjacentBlocks(int x, int y) {
    return Grid::Group(KindAt, Band(), {x, y}, visitedTemp);
}

std::array<Index, 4> MapsController::GetNeighbours(Index index) { return Grid::Neighbours(index); }

// The marks are those of the last GetAdjacentBlocks, so the answer changes with each such call.
bool MapsController::checkIsRange(Index index) {
    return Grid::IsInside(Band(), index) && !visitedTemp[size_t(index.x)][size_t(index.y)];
}

bool MapsController::checkSameBlock(const Ref<Block> &a, const Ref<Block> &b) {
    return a && b && a->blockType == b->blockType;
}

// Equal kinds are not enough: Sticks also wants a kind that joins into groups, so two equal
// diamonds do not hold each other.
bool MapsController::CheckSameBlock(const Ref<Block> &block, int x, int y) {
    return block && Grid::Sticks(KindAt, block->blockType, x, y);
}

bool MapsController::IsBlock(const Ref<Block> &block) { return block && Grid::IsBlock(block->blockType); }
bool MapsController::isDiamond(const Ref<Block> &block) { return block && Grid::IsDiamond(block->blockType); }

bool MapsController::IsDiamond(const Collider &collider) {
    return IsOneOf(collider.Tag(), {"diamond_black", "diamond_blue", "diamond_bronze", "diamond_gray", "diamond_green",
                                    "diamond_purple", "diamond_red", "diamond_yellow", "crystal_energy_blue",
                                    "crystal_energy_red", "crystal_energy_yellow"});
}

bool MapsController::IsItem(const Collider &collider) { return IsOneOf(collider.Tag(), {"block_item", "item"}); }

// ---- Breaking

void MapsController::DestroyBlock(const std::vector<Index> &list, bool isTake, bool /*isFalling*/) {
    // The first cell is needed below for the place of the number.
    if (list.empty()) return;
    for (const Index cell : list)
        if (const Ref<Block> block = At(cell.x, cell.y)) {
            // Queued before the cell is emptied, while the grid still names the block.
            DestoryManager::Instance()->Queue(block);
            Clear(cell);
        }
    // Counts the cells of the list, even those that held nothing.
    const int count = int(list.size());
    const Index first = list.front();
    const float x = GetPosX(first.x), y = GetPosY(first.y);
    if (isTake) {
        MinerUser::AddScore(count);
        const Ref<Player> player = Player::Instance();
        // The miner would hide the number.
        const bool hidden = player && player->X == first.x;
        FlashsController::PushScreen(x, hidden ? y + 1 : y, MinerUser::ScoreOf(count), 0.5f);
    } else {
        FlashsController::PushScreen(x, y + 1, -10, 0.5f);
    }
    // From three cells on the sound depends on the size of the group: 5 cells give 0.5.
    if (count < 3) AudioManager::Instance()->PlayAudio(AudioManager::AudioType::Block);
    else AudioManager::Instance()->PlayAudioDestroyed(0.1f * float(count));
}

// For a single cell: one point, with neither number nor sound.
void MapsController::DestroyBlock(Index index) {
    const Ref<Block> block = At(index.x, index.y);
    if (!block) return;
    MinerUser::AddScore(1);
    DestoryManager::Instance()->Queue(block);
    Clear(index);
}

void MapsController::HitBlock(Index index) {
    const Ref<Block> block = At(index.x, index.y);
    if (!block) return;
    // A block with more than one Health takes the blow and keeps its cell; at 1 or less it breaks.
    if (block->Health > 1) return block->hit();
    DestroyBlockImmediate(index);
}

void MapsController::DestroyBlockImmediate(Index index) {
    const Ref<Block> block = At(index.x, index.y);
    if (!block) return;
    DestoryManager::Instance()->DestroySelfImmediate(block);
    Clear(index);
    MinerUser::AddScore(1);
}

// Empties only the cell. The object is left to the caller, as in Helper, which queues it first.
void MapsController::DestroyDiamond(Index index) {
    if (At(index.x, index.y)) Clear(index);
}

// ---- Lists of cells

std::vector<Index> MapsController::GetHitList(int x, int y) {
    std::vector<Index> list;
    const Grid::Band band = Band();
    // The first and last rows of the band give no hits. With the top at 10, row 13 yields 13, 12
    // and 11, nearest first, without the empty cells.
    if (y <= band.top || y >= band.bottom) return list;
    for (int row = y; row > band.top; --row)
        if (At(x, row)) list.push_back({x, row});
    return list;
}

// A square of up to 7 by 7 cells around the place, cut at the edges: for x = 1 the columns are 0
// to 4. The last row of the band counts here.
std::vector<Index> MapsController::GetShockCrystalList(int x, int y) {
    constexpr int Reach = 3;
    std::vector<Index> list;
    const Grid::Band band = Band();
    for (int column = std::max(x - Reach, 0); column <= std::min(x + Reach, W - 1); ++column)
        for (int row = std::max(y - Reach, band.top); row <= std::min(y + Reach, band.bottom); ++row)
            if (const Type kind = KindAt(column, row); kind != Type::empty && kind != Type::block_Ground)
                list.push_back({column, row});
    return list;
}

// Goes down the column from the miner's own row, or from row 0 without a miner. Holes and ground
// do not use up any of the eight places.
std::vector<Index> MapsController::GetLightCrystalList(int x, int /*y*/) {
    constexpr size_t MostCells = 8;
    std::vector<Index> list;
    const Ref<Player> player = Player::Instance();
    for (int row = player ? player->Y : 0; row < HEIGHT_BOTTOM() && list.size() < MostCells; ++row)
        if (const Type kind = KindAt(x, row); kind != Type::empty && kind != Type::block_Ground)
            list.push_back({x, row});
    return list;
}

// Both end rows count. Cells come from the right column to the left and upwards within each; the
// empty kind finds nothing.
std::vector<Index> MapsController::SameKind(BlockType kind, int low, int high) {
    std::vector<Index> list;
    for (int x = W - 1; x >= 0; --x)
        for (int row = high; row >= low; --row)
            if (kind != Type::empty && KindAt(x, row) == kind) list.push_back({x, row});
    return list;
}

std::vector<Index> MapsController::GetSameTypeBolcks(BlockType kind) {
    return SameKind(kind, std::max(HEIGHT_TOP() - 1, 0), HEIGHT_BOTTOM() - 1);
}

std::vector<Index> MapsController::getSameTypeBolcksCenterOfPlayer(BlockType kind) {
    constexpr int SeenAbove = 7, SeenBelow = 8;
    const Ref<Player> player = Player::Instance();
    const int y = player ? player->Y : 0;
    // With the miner in row 20 this is rows 13 to 28, cut to the range that GetSameTypeBolcks
    // searches.
    return SameKind(kind, std::max({0, HEIGHT_TOP() - 1, y - SeenAbove}), std::min(HEIGHT_BOTTOM() - 1, y + SeenBelow));
}

}  // namespace Orvane::Game::Lumbrell::Miner
