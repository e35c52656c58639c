// The faces that cards are dealt, and the two numbers that the game turns on.
#pragma once

#include <vector>

#include "minigames/sheep/BlockCardType.h"

namespace Orvane::Game::Lumbrell::DidodIv {

// So many equal cards vanish, and so many cards in the tray lose the game.
constexpr int MatchSize = 3, TraySize = 7;
// Card1 to Card14 are dealt.
constexpr int FaceCount = 14;

// One of the faces that are dealt, at random.
BlockCardType RandomFace();
// Shuffled faces for so many cards. Each random face goes to three of them, so that a board can come out even.
std::vector<BlockCardType> DealInThrees(size_t cards);

}  // namespace Orvane::Game::Lumbrell::DidodIv
