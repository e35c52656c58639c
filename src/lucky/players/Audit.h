// Holds a spin to its books: what the rules have booked has to be carried out and paid by its end.
#pragma once

#include <string>
#include <vector>

#include "lucky/board/BlockSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class Audit {
public:
    using Findings = std::vector<std::string>;

    // Notes what the reels have dealt, once they have stopped.
    void NoteDeal();
    // Notes gold that a cell has refused, if it was that of a removal.
    void NoteRefusal(const BlockSymbol &cell, const EnhanceData &data);
    // What the spin that has just ended has dropped, a line each. The next spin starts afresh.
    Findings Close();

private:
    // Finds actions and gold that still wait on a cell or an item.
    void CheckQueues();
    // Finds where the cells and the owned symbols disagree.
    void CheckOwned();

    std::vector<BlockSymbol::Symbol> dealt;
    Findings findings;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
