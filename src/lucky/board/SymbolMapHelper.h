// The 5 by 4 board, and all that rules ask about it. x counts from the left and y from the top; lists run column by
// column.
#pragma once

#include <array>
#include <vector>

#include "lucky/board/BlockSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SymbolMapHelper {
public:
    using Types = std::vector<PropType>;
    static constexpr int Columns = 5, Rows = 4, Size = Columns * Rows;

    // ---- The grid
    // Registers a cell; places off the board are ignored.
    static void Set(int x, int y, const Cell &cell);
    // The cell of a place, or nothing.
    static Cell Get(int x, int y);
    // All cells, column by column.
    static const Cells &Lists();
    // All cells, row by row, as the effect passes walk them.
    static Cells ByRows();
    // Drops the list of all cells; it is made anew when it is needed.
    static void Clean() { lists.clear(); }
    // Forgets all cells.
    static void Init();
    // Fills the board from the deal, at the start of a level.
    static void OnStart();
    // The cell that holds this very symbol, or nothing.
    static Cell CellOf(const BlockSymbol::Symbol &propSymbol);
    // Removes a symbol on the player's behalf; false when it is not on the board.
    static bool Remove(const BlockSymbol::Symbol &propSymbol);

    // ---- The whole board
    // The cells that hold a symbol.
    static Cells GetNotEmpty();
    // The cells that hold a symbol, with or without one of them.
    static Cells GetAllBlockSymbols(const Cell &cell, bool isIncludeSelf = true);
    // All cells, or those that hold a symbol.
    static Cells GetBlockSymbols(bool isContainEmpty = true) { return isContainEmpty ? Lists() : GetNotEmpty(); }
    // The cells of these types.
    static Cells GetSymbolsByType(const Types &propTypes);
    // The cells of a type.
    static Cells GetAllSameTypeSymbols(PropType propType) { return GetSymbolsByType({propType}); }
    // The first cell of a type, or nothing.
    static Cell GetBlockSymbol(PropType propType);
    // The cells of these types in the first column.
    static Cells GetFarLeftSymbolByType(const Types &propTypes);
    // The cells of a type in the first column, and in the last.
    static Cells GetFarLeftSymbolByTypeList(PropType propType) { return GetFarLeftSymbolByType({propType}); }
    static Cells GetFarRightSymbolByTypeList(PropType propType);
    // Whether a cell lies in a corner.
    static bool IsCorner(const BlockSymbol &cell);
    // The other corners that hold a symbol.
    static Cells GetCornerNeibours(const Cell &cell);

    // ---- Neighbours
    // Those of the eight cells around one that have one of these types.
    static Cells GetMatchedNeighbors(const Cell &cell, const Types &propTypes);
    // Whether there is such a cell.
    static bool GetMatchedNeighbor(const Cell &cell, const Types &propTypes) {
        return !GetMatchedNeighbors(cell, propTypes).empty();
    }
    // A cell and those around it of its own type.
    static Cells GetSameNeibours(const Cell &cell);
    // The neighbours as the rules mean them, with what items add. `isEmpty` takes empty cells in, and `isSelfActive`
    // ignores the filter.
    static Cells GetNeiboursExtra(const Cell &cell, bool isEmpty = false, bool isSelfActive = false);
    // Like GetNeiboursExtra, without the filter.
    static Cells GetFilterNeiboursExtra(const Cell &cell, bool isEmpty = false) {
        return GetNeiboursExtra(cell, isEmpty, true);
    }
    // While it is not empty, only these cells count as neighbours.
    static inline Cells FilterSymbols;

    // ---- Tests
    // Whether no two cells have the same type.
    static bool IsEachSymbolIsDifferent(bool isContainEmpty = false);
    // Whether none of these types is on the board; never for no types.
    static bool IsNoMatchedSymbol(const Types &propTypes) {
        return !propTypes.empty() && GetSymbolsByType(propTypes).empty();
    }
    // Whether some symbol is there so many times, and whether none is.
    static bool IsAtLeastAmountIgnoreEmpty(int minNum);
    static bool IsNoAtLeastAmountIgnoreEmpty(int minNum) { return !IsAtLeastAmountIgnoreEmpty(minNum); }
    // Whether some symbol and its like around it are so many.
    static bool IsAtLeastAmountNeibouringIgnoreEmpty(int minNum);
    // Whether a type is there so many times; Empty and ItemUnify mean any type that is there at least twice.
    static bool IsAmountMatchedSymbol(PropType propType, int num);

private:
    static inline std::array<std::array<Cell, Rows>, Columns> blockSymbols;
    static inline Cells lists;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
