/*
 * Collects two tapped cells and swaps their symbols, with blockOne holding the first between the
 * taps. Tapping the same type again, or the same cell, cancels the choice.
 */
#include "lucky/board/Exchange.h"

#include "lucky/board/BoardView.h"

namespace Orvane::Game::Lumbrell::Lucky {

void Exchange::Show() {
    Reset();
    dialog = boardView->ShowExchange();
}

void Exchange::Choose(const Cell &cell) {
    if (!blockOne) {
        blockOne = cell;
        cell->view->SetShaking(true);
    } else if (blockOne->propType == cell->propType) Reset();
    else OnExchange(cell);
}

void Exchange::Reset() {
    if (blockOne) blockOne->view->SetShaking(false);
    blockOne = nullptr;
}

void Exchange::OnExchange(const Cell &blockTwo) {
    // Reset empties blockOne, so the first cell is kept here.
    const Cell first = blockOne;
    Reset();
    std::swap(first->propSymbol, blockTwo->propSymbol);
    // A die's rolled face has to move along with its symbol.
    std::swap(first->subPropType, blockTwo->subPropType);
    for (const Cell &cell : {blockTwo, first}) {
        cell->ResetData();
        cell->Display();
    }
    boardView->Exchanged(*first, *blockTwo);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
