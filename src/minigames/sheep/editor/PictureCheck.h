// A coarse look at a drawing: which of its cells of 64 by 64 pixels have ink.
#pragma once

#include <string>

#include "engine/bitmap.h"

namespace Orvane::Game::Lumbrell::DidodIv {

// For each row of whole cells, from the bottom: a line break, then " 1" or " 0" for each cell.
std::string InkGrid(const Bitmap &picture);

}  // namespace Orvane::Game::Lumbrell::DidodIv
