// The silhouettes of a shifted card in a cell of 10 by 10 pixels: black where the card lies, white elsewhere.
#pragma once

#include <array>
#include <map>

#include "engine/maths.h"

namespace Orvane::Game::Lumbrell::DidodIv {

constexpr int CellPixels = 10;
// [row][column], from the upper left corner.
using ColorGrid = std::array<std::array<Colour, CellPixels>, CellPixels>;

// What a card covers of the cell when it is shifted so many pixels to the right and up.
ColorGrid Footprint(int dx, int dy);

// The masks of one direction by their numbers. In a straight family the number is the shift; in a diagonal one two
// digits are the shifts along x and y, and the numbers up to 10 are further shapes.
class MaskFamily {
public:
    explicit MaskFamily(std::map<int, ColorGrid> models) : models(std::move(models)) {}
    // The mask with this number; it throws when the family has none.
    const ColorGrid &Model(int number) const { return models.at(number); }
    // All of them.
    const std::map<int, ColorGrid> &Models() const { return models; }

private:
    std::map<int, ColorGrid> models;
};

// ---- The families, each built at its first use
const MaskFamily &ColorOffsetRight();
const MaskFamily &ColorOffsetLeft();
const MaskFamily &ColorOffsetLower();
const MaskFamily &ColorOffsetUpper();
const MaskFamily &ColorOffsetLowerLeft();
const MaskFamily &ColorOffsetLowerRight();
const MaskFamily &ColorOffsetUpperLeft();
const MaskFamily &ColorOffsetUpperRight();

// The two plain masks.
namespace ColorOffsetFixed {
// No card, and a card exactly on the cell.
const ColorGrid &ColorWhite();
const ColorGrid &ColorBlack();
// How many pixels of a grid are white, or black; -1 without a grid.
int WhiteSimilarity(const ColorGrid *colors);
int BlackSimilarity(const ColorGrid *colors);
}  // namespace ColorOffsetFixed

}  // namespace Orvane::Game::Lumbrell::DidodIv
