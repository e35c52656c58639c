// The kinds of cards, their shifts and their states. The numbers stand in layout texts.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::DidodIv {

ENUM(BlockCardType, EditorButton = -2, Editor = -1, Empty = 0, CardRandom = 1, Card1 = 11, Card2, Card3, Card4, Card5,
     Card6, Card7, Card8, Card9, Card10, Card11, Card12, Card13, Card14, Card15, Card16)

// Where a card is shifted to from the middle of its cell.
ENUM(BlockCardDirection, Empty = 0, Fixed = 1, Left = 2, Right = 3, Upper = 4, Lower = 5)

// A card's way from the board into the tray.
ENUM(BlockCardStatus, Empty = 0, Idle = 1, Discover = Idle, Moving = 2, Inslot = 3)

}  // namespace Orvane::Game::Lumbrell::DidodIv
