#include "tools/sheep_template/Masks.h"

#include "tools/sheep_template/ParsingModel.h"

namespace Orvane::Game::Lumbrell::DidodIv {

namespace {

using Models = std::map<int, ColorGrid>;

constexpr Colour Black{0, 0, 0, 1};
constexpr int LargestShift = 9, LargestDiagonal = 5;

// Black wherever one of two grids is.
ColorGrid Union(ColorGrid grid, const ColorGrid &other) {
    for (size_t row = 0; row < CellPixels; ++row)
        for (size_t column = 0; column < CellPixels; ++column)
            if (other[row][column] == Black) grid[row][column] = Black;
    return grid;
}

// A card shifted by 1 to 9 pixels along one axis.
Models Straight(int signX, int signY) {
    Models models;
    for (int shift = 1; shift <= LargestShift; ++shift) models[shift] = Footprint(signX * shift, signY * shift);
    return models;
}

// A card shifted by 1 to 5 pixels along both axes. Beyond an x shift of `lastWithOne` the y shifts begin at 2.
Models Diagonal(int signX, int signY, int lastWithOne) {
    Models models;
    for (int x = 1; x <= LargestDiagonal; ++x)
        for (int y = x <= lastWithOne ? 1 : 2; y <= LargestDiagonal; ++y)
            models[10 * x + y] = Footprint(signX * x, signY * y);
    return models;
}

// A lower family: it also has two cards that leave a square of 2 to 9 pixels free at the upper left.
Models LowerDiagonal(int signX) {
    Models models = Diagonal(signX, -1, LargestDiagonal);
    for (int side = 2; side <= LargestShift; ++side) models[side] = Union(Footprint(side, 0), Footprint(0, -side));
    return models;
}

// The upper left family: it also has a card shifted by 2 to 9 pixels along the diagonal.
Models UpperLeft() {
    Models models = Diagonal(-1, 1, 3);
    for (int shift = 2; shift <= LargestShift; ++shift) models[shift] = Footprint(-shift, shift);
    return models;
}

// The upper right family: as 6 to 10 it also has a card shifted up by 3 to 7 pixels, beside one shifted right.
Models UpperRight() {
    Models models = Diagonal(1, 1, 1);
    for (int up = 3; up <= 7; ++up) models[up + 3] = Union(Footprint(0, up), Footprint(LargestDiagonal, 0));
    return models;
}

// What `build` makes from these arguments, made once.
template <auto build, int... arguments> const MaskFamily &Once() {
    static const MaskFamily family(build(arguments...));
    return family;
}

}  // namespace

ColorGrid Footprint(int dx, int dy) {
    const auto onCard = [](int pixel) { return pixel >= 0 && pixel < CellPixels; };
    ColorGrid grid;
    for (int row = 0; row < CellPixels; ++row)
        for (int column = 0; column < CellPixels; ++column)
            grid[size_t(row)][size_t(column)] = onCard(column - dx) && onCard(row + dy) ? Black : Palette::White;
    return grid;
}

const MaskFamily &ColorOffsetRight() { return Once<Straight, 1, 0>(); }
const MaskFamily &ColorOffsetLeft() { return Once<Straight, -1, 0>(); }
const MaskFamily &ColorOffsetLower() { return Once<Straight, 0, -1>(); }
const MaskFamily &ColorOffsetUpper() { return Once<Straight, 0, 1>(); }
const MaskFamily &ColorOffsetLowerLeft() { return Once<LowerDiagonal, -1>(); }
const MaskFamily &ColorOffsetLowerRight() { return Once<LowerDiagonal, 1>(); }
const MaskFamily &ColorOffsetUpperLeft() { return Once<UpperLeft>(); }
const MaskFamily &ColorOffsetUpperRight() { return Once<UpperRight>(); }

namespace ColorOffsetFixed {

const ColorGrid &ColorWhite() {
    static const ColorGrid grid = Footprint(CellPixels, 0);
    return grid;
}

const ColorGrid &ColorBlack() {
    static const ColorGrid grid = Footprint(0, 0);
    return grid;
}

int WhiteSimilarity(const ColorGrid *colors) { return ParsingModel::SimilarityParsing(colors, &ColorWhite()); }
int BlackSimilarity(const ColorGrid *colors) { return ParsingModel::SimilarityParsing(colors, &ColorBlack()); }

}  // namespace ColorOffsetFixed

}  // namespace Orvane::Game::Lumbrell::DidodIv
