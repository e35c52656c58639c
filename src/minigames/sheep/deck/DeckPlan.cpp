#include "minigames/sheep/deck/DeckPlan.h"

#include <algorithm>
#include <map>

#include "engine/time.h"

namespace Orvane::Game::Lumbrell::DidodIv {

namespace {

// A loose card follows its row's shift, and a chance card is there every other time.
constexpr int LooseCard = 1, ChanceCard = 2;
// The codes of cards with a shift of their own. All others get no card.
const std::map<int, HalfShift> fixedCards{{3, {0, 0}},    {10, {0, -1}}, {20, {0, 1}},  {30, {-1, 0}}, {40, {1, 0}},
                                          {50, {-1, -1}}, {60, {1, -1}}, {70, {-1, 1}}, {80, {1, 1}}};

// The first plan serves the five lowest layers.
constexpr int LastPlainLayer = 4;
constexpr int centerDeck[][DeckRows][DeckColumns]{
    {{0, 0, 0, 0}, {0, 2, 2, 2}, {0, 2, 2, 2}, {0, 2, 2, 2}, {0, 2, 2, 2}, {0, 2, 2, 2}, {0, 0, 0, 0}},
    {{0, 0, 0, 0}, {0, 1, 1, 1}, {0, 0, 1, 1}, {0, 0, 1, 1}, {0, 1, 2, 2}, {0, 2, 2, 1}, {0, 0, 0, 0}},
    {{0, 0, 0, 0}, {0, 1, 1, 3}, {0, 0, 2, 2}, {3, 3, 3, 3}, {0, 0, 0, 3}, {0, 0, 3, 3}, {0, 0, 0, 0}},
    {{3, 4, 3, 5}, {6, 3, 3, 3}, {3, 3, 3, 3}, {7, 3, 3, 3}, {0, 0, 2, 2}, {0, 0, 0, 0}, {0, 0, 1, 3}}};

// True every other time.
bool Coin() { return Random::Range(0, 2) == 0; }

// 0 every other time, else -1 or 1.
int DrawDirection() {
    if (Coin()) return 0;
    return Coin() ? -1 : 1;
}

}  // namespace

int DeckCode(int layer, int row, int column) { return centerDeck[std::max(layer - LastPlainLayer, 0)][row][column]; }

HalfShift DrawRowShift() { return {DrawDirection(), DrawDirection()}; }

std::optional<HalfShift> DrawCard(int code, HalfShift rowShift) {
    if (code == LooseCard || (code == ChanceCard && Coin())) return rowShift;
    if (fixedCards.contains(code)) return fixedCards.at(code);
    return {};
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
