// A section of the lists of what is owned. An empty one is hidden.
#pragma once

#include "lucky/ui/cells/CellGrid.h"

namespace Orvane::Game::Lumbrell::Lucky {

class TableViewProp : public CellGrid {
public:
    // The owned symbols by type; copies with the same badge share a cell.
    void ShowSymbols();
    // The owned items.
    void ShowItems();
    // All that was removed in this level.
    void ShowDeleteds();
    // What the foot of a list says about its cells; a note may follow in its first line.
    static std::string Hint(std::string_view note = "");
};

}  // namespace Orvane::Game::Lumbrell::Lucky
