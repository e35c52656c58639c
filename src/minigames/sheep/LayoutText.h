// The text that a board is stored as, and where its cards lie. Plain functions: no scene is needed.
//
//     10101,33101      a layer: lines of cells. A cell's code is x direction, x offset, y direction, y offset, card
//     10100,10441      (1 or 0); offsets are tenths of a cell. The board shows the first line at the bottom.
//     #
//     35451,10100      the next layer lies on top
//     10100,10100
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "minigames/sheep/BlockCardType.h"

namespace Orvane::Game::Lumbrell::DidodIv {

// An empty cell, and a card in the middle of its cell.
constexpr std::string_view EmptyCode = "10100", CardCode = "10101";

// How far a card is shifted from the middle of its cell.
struct Placement {
    static constexpr int StepsPerCell = 10, LargestOffset = 9;

    BlockCardDirection xDirection = BlockCardDirection::Fixed, yDirection = BlockCardDirection::Fixed;
    int xOffset = 0, yOffset = 0;

    // From the first four digits of a code; a shorter one is no shift.
    static Placement Read(std::string_view code);
    // The placement of a shift in cells, cut towards the middle.
    static Placement Of(Vec2 shift);
    // The four digits.
    std::string Digits() const;
    // The whole code, with the digit that says whether there is a card.
    std::string Code(bool holdsCard) const { return Digits() + (holdsCard ? '1' : '0'); }
    // In cells, to the right and up.
    Vec2 Shift() const;
    // One step in a direction; Fixed leads back to the middle.
    void Nudge(BlockCardDirection direction);
};

// What a code does to its cell: it empties it, deals it a card, or only shifts what is there.
enum class CodeEffect { Empties, Deals, Shifts };
CodeEffect EffectOf(std::string_view code);

// The codes of one layer.
struct LayerCodes {
    int rows = 0, cols = 0;
    // Line by line; a cell that its line lacks is an empty text.
    std::vector<std::string> codes;
    // How many cells were dropped because their line is longer than the first.
    int ignored = 0;

    // Reads a layer's piece of the text; an empty piece has no cells.
    static LayerCodes Read(std::string_view piece);
    // The piece of the text.
    std::string Text() const;
    // The code of column x in line y.
    const std::string &At(int x, int y) const { return codes.at(size_t(y * cols + x)); }
};

// The layers' pieces, the lowest first, without the one line break on each side of a "#".
std::vector<std::string> SplitLayers(std::string_view text);
// The text of these pieces.
std::string JoinLayers(const std::vector<std::string> &pieces);

// The middle of a cell, with the layer's middle at the origin and its first line at the bottom.
Vec2 CellMiddle(int x, int y, int cols, int rows);

// A card's cell, and its place inside its layer.
struct CardSpot {
    int x = 0, y = 0;
    Vec2 place;
};
// Whether two cards lie so close that the later one covers the earlier, whatever their layers.
bool Overlap(const CardSpot &a, const CardSpot &b);
// All cards of a board, in the order in which they are laid.
std::vector<CardSpot> CardsOf(std::string_view text);

// What the screen shows of a board without zooming out.
constexpr Area BoardWindow{-4, -4.5f, 4, 4.5f};
// That window, widened until it holds all these cards.
Area WindowFor(const std::vector<CardSpot> &cards);

}  // namespace Orvane::Game::Lumbrell::DidodIv
