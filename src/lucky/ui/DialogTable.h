// Which dialog answers which request of the pop-up queue.
#pragma once

#include "lucky/board/BoardView.h"

namespace Orvane::Game::Lumbrell::Lucky {

// The table for the board's view.
std::map<PopDialogType, BoardView::Opener> DialogTable();

}  // namespace Orvane::Game::Lumbrell::Lucky
