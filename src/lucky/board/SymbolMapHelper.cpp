/*
 * Keeps the cells of the board in a grid and answers what the rules ask about them. Set enters a
 * cell, and Lists flattens the grid column by column into a cache, which Set, Init and Clean empty
 * and the next question fills again. Most queries filter a copy of that cache, so their results
 * keep its order. The neighbour queries start from the places around a cell instead, and items may
 * widen what counts as a neighbour.
 */
#include "lucky/board/SymbolMapHelper.h"

#include "lucky/effects/ItemHelper.h"
#include "lucky/records/Amounts.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Map = SymbolMapHelper;

// The cells of a list that pass a test.
template <class Test> Cells Where(Cells cells, const Test &test) {
    std::erase_if(cells, [&test](const Cell &cell) { return !test(*cell); });
    return cells;
}

// The up to eight cells around one, column by column.
Cells Around(const Cell &cell) {
    Cells around;
    around.reserve(8);
    // Map::Get gives nothing off the board, so the edges need no test of their own: on a full
    // board a corner has 3 cells around it, an edge 5 and the inside 8.
    for (int dx = -1; dx <= 1; ++dx)
        for (int dy = -1; dy <= 1; ++dy)
            if (const Cell other = Map::Get(cell->x + dx, cell->y + dy); other && other != cell)
                around.push_back(other);
    return around;
}

// How often the most frequent type is among these cells.
int MostOfAType(const Cells &cells) {
    std::map<PropType, int> counts;
    int most = 0;
    for (const Cell &cell : cells) most = std::max(most, ++counts[cell->propType]);
    return most;
}

// Whether a place lies on the board.
bool IsOnBoard(int x, int y) { return x >= 0 && x < Map::Columns && y >= 0 && y < Map::Rows; }

}  // namespace

void Map::Set(int x, int y, const Cell &cell) {
    if (IsOnBoard(x, y)) blockSymbols[size_t(x)][size_t(y)] = cell;
    // Without this, Lists would go on giving a replaced cell, since a cache of 20 entries looks
    // complete to it.
    Clean();
}

Cell Map::Get(int x, int y) { return IsOnBoard(x, y) ? blockSymbols[size_t(x)][size_t(y)] : Cell(); }

const Cells &Map::Lists() {
    // A list short of 20 cells is built again at each call. The result refers to the cache itself,
    // so a Set or Clean during a walk over it would break the walk.
    if (lists.size() == Size && lists.front()) return lists;
    lists.clear();
    for (const auto &column : blockSymbols)
        for (const Cell &cell : column)
            if (cell) lists.push_back(cell);
    return lists;
}

Cells Map::ByRows() {
    Cells cells = Lists();
    // A stable sort by y alone keeps the column order within a row, so a row runs from left to
    // right.
    std::ranges::stable_sort(cells, {}, [](const Cell &cell) { return cell->y; });
    return cells;
}

void Map::Init() {
    blockSymbols = {};
    Clean();
}

void Map::OnStart() {
    for (const Cell &cell : Lists()) {
        cell->Reset();
        cell->OnStart();
    }
}

Cell Map::CellOf(const BlockSymbol::Symbol &propSymbol) {
    for (const Cell &cell : Lists())
        if (cell->HasSymbol() && cell->propSymbol == propSymbol) return cell;
    return {};
}

bool Map::Remove(const BlockSymbol::Symbol &propSymbol) {
    const Cell cell = CellOf(propSymbol);
    if (!cell) return false;
    // A removal that was refused in the last spin must not swallow the player's own.
    cell->isSignRemoved = false;
    cell->killer = nullptr;
    cell->ExecRemoveOrder(PropType::User);
    return true;
}

Cells Map::GetNotEmpty() { return Where(Lists(), std::mem_fn(&BlockSymbol::HasSymbol)); }

Cells Map::GetAllBlockSymbols(const Cell &cell, bool isIncludeSelf) {
    Cells cells = GetNotEmpty();
    if (!isIncludeSelf) std::erase(cells, cell);
    return cells;
}

Cells Map::GetSymbolsByType(const Types &propTypes) {
    return Where(Lists(), [&propTypes](const BlockSymbol &cell) { return Holds(propTypes, cell.propType); });
}

Cell Map::GetBlockSymbol(PropType propType) {
    const Cells cells = GetAllSameTypeSymbols(propType);
    return cells.empty() ? Cell() : cells.front();
}

Cells Map::GetFarLeftSymbolByType(const Types &propTypes) {
    return Where(GetSymbolsByType(propTypes), [](const BlockSymbol &cell) { return cell.x == 0; });
}

Cells Map::GetFarRightSymbolByTypeList(PropType propType) {
    return Where(GetAllSameTypeSymbols(propType), [](const BlockSymbol &cell) { return cell.x == Columns - 1; });
}

bool Map::IsCorner(const BlockSymbol &cell) {
    return (cell.x == 0 || cell.x == Columns - 1) && (cell.y == 0 || cell.y == Rows - 1);
}

Cells Map::GetCornerNeibours(const Cell &cell) {
    return Where(GetNotEmpty(), [&cell](const BlockSymbol &other) { return IsCorner(other) && cell != &other; });
}

Cells Map::GetMatchedNeighbors(const Cell &cell, const Types &propTypes) {
    return Where(Around(cell), [&propTypes](const BlockSymbol &other) { return Holds(propTypes, other.propType); });
}

Cells Map::GetSameNeibours(const Cell &cell) {
    Cells cells = GetMatchedNeighbors(cell, {cell->propType});
    // The cell goes in front, so the result is never empty and its size counts the cell itself.
    cells.insert(cells.begin(), cell);
    return cells;
}

Cells Map::GetNeiboursExtra(const Cell &cell, bool isEmpty, bool isSelfActive) {
    if (ItemHelper::IsAllSymbolsAreNeibouring() || ItemHelper::IsNeibouringIgnoreDistance(cell->propType))
        return GetAllBlockSymbols(cell);
    const bool isFiltered = !isSelfActive && !FilterSymbols.empty();
    Cells neighbours = Where(Around(cell), [&](BlockSymbol &other) {
        return (isEmpty || other.HasSymbol()) && (!isFiltered || Holds(FilterSymbols, Cell(&other)));
    });
    if (!ItemHelper::IsCornerSymbolAreNeibouringAllSymbols()) return neighbours;
    // The link works both ways: a corner gains the cells with a symbol, and another cell gains the
    // corners. Holds keeps those already in the list from entering twice.
    for (const Cell &other : IsCorner(*cell) ? GetNotEmpty() : Where(Lists(), IsCorner))
        if (!Holds(neighbours, other)) neighbours.push_back(other);
    return neighbours;
}

bool Map::IsEachSymbolIsDifferent(bool isContainEmpty) {
    return MostOfAType(isContainEmpty ? Lists() : GetNotEmpty()) < 2;
}

// The floor of 1 makes a board without symbols fail even for a minNum of 0.
bool Map::IsAtLeastAmountIgnoreEmpty(int minNum) { return MostOfAType(GetNotEmpty()) >= std::max(minNum, 1); }

bool Map::IsAtLeastAmountNeibouringIgnoreEmpty(int minNum) {
    // Only direct neighbours count, not chains: of four equal symbols in a row, the inner two see
    // 3 and the outer two see 2, so a minNum of 4 fails.
    return std::ranges::any_of(GetNotEmpty(),
                               [minNum](const Cell &cell) { return int(GetSameNeibours(cell).size()) >= minNum; });
}

bool Map::IsAmountMatchedSymbol(PropType propType, int num) {
    // A num of 0 or 1 would pass on any single cell, hence the floor of 2; a named type has no
    // floor.
    if (propType == PropType::Empty || propType == PropType::ItemUnify) return MostOfAType(Lists()) >= std::max(num, 2);
    return int(GetAllSameTypeSymbols(propType).size()) >= num;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
