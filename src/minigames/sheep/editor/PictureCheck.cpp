/*
 * Reduces a picture to text by testing it cell by cell, stopping in each cell at the first pixel
 * with ink.
 */
#include "minigames/sheep/editor/PictureCheck.h"

namespace Orvane::Game::Lumbrell::DidodIv {

namespace {

constexpr int CellPixels = 64;

// Whether any pixel of a cell is other than opaque white.
bool HasInk(const Bitmap &picture, int row, int column) {
    for (int x = column * CellPixels; x < (column + 1) * CellPixels; ++x)
        for (int y = row * CellPixels; y < (row + 1) * CellPixels; ++y)
            if (!SameColour(picture.At(x, y), Palette::White)) return true;
    return false;
}

}  // namespace

std::string InkGrid(const Bitmap &picture) {
    std::string text;
    // Whole division leaves out a partial cell at the edge: a width of 200 gives 3 columns, and
    // the last 8 pixels are not looked at.
    for (int row = 0; row < picture.height / CellPixels; ++row) {
        text += '\n';
        for (int column = 0; column < picture.width / CellPixels; ++column)
            text += HasInk(picture, row, column) ? " 1" : " 0";
    }
    return text;
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
