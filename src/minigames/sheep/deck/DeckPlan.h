// The plan of the deck variant's heap.
#pragma once

#include <optional>

namespace Orvane::Game::Lumbrell::DidodIv {

constexpr int DeckLayers = 8, DeckRows = 7, DeckColumns = 4;

// A shift by half cards, in the directions in which columns and rows grow.
struct HalfShift {
    int dirX = 0, dirY = 0;
};

// The code of a cell of the plan.
int DeckCode(int layer, int row, int column);
// The random shift that the loose cards of one row share.
HalfShift DrawRowShift();
// How the card of a cell with this code is shifted; nothing when the cell gets none, by rule or by chance.
std::optional<HalfShift> DrawCard(int code, HalfShift rowShift);

}  // namespace Orvane::Game::Lumbrell::DidodIv
