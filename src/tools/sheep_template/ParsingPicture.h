// Turns a drawing of a tile board, black cards on white, into one layer of a layout text.
#pragma once

#include <string>

#include "engine/bitmap.h"

namespace Orvane::Game::Lumbrell::DidodIv::ParsingPicture {

// The drawing that ships.
constexpr std::string_view ShippedPicture = "ParsingImage_test7";

// The codes of all whole cells, the bottom row first.
std::string OnPictureParsing(const Bitmap &picture);

}  // namespace Orvane::Game::Lumbrell::DidodIv::ParsingPicture
