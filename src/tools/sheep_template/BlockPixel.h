// One cell of a drawing.
#pragma once

#include <string>

#include "engine/bitmap.h"
#include "tools/sheep_template/Masks.h"

namespace Orvane::Game::Lumbrell::DidodIv {

struct BlockPixel {
    // Cuts the cell of a column and a row, counted from the lower left, out of a picture.
    BlockPixel(const Bitmap &picture, int x, int y);
    // Takes the code of the first mask that agrees best.
    void GetCardInfo();

    int x, y;
    ColorGrid colors;
    // Empty while no mask has agreed in any pixel.
    std::string placeValues;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
