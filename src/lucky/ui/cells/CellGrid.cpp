/*
 * Empties a section and fixes its height from the expected count, so Begin has to come before the
 * Add calls.
 */
#include "lucky/ui/cells/CellGrid.h"

#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(CellGrid, "Lucky.CellGrid");

void CellGrid::Begin(const std::string &title, size_t count) {
    Utils::DestoryChilds(tf_contentMain);
    if (tx_title) tx_title->text = title;
    const Ref<Grid> grid = tf_contentMain->Get<Grid>();
    grid->cell = cell;
    grid->columns = columns;
    // Rounds up: 8 cells in 7 columns give 14 / 7 = 2 rows, and 0 cells give none. columns must
    // not be 0.
    const int rows = (int(count) + grid->columns - 1) / grid->columns;
    tf_contentMain->SetHeight(float(rows) * grid->cell.y);
    GetRect()->SetHeight(tf_contentMain->Height() + headHeight);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
