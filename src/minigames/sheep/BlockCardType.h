// The kinds of cards. Their numbers stand in layout texts.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::DidodIv {

ENUM(BlockCardType, EditorButton = -2, Editor = -1, Empty = 0, CardRandom = 1, Card1 = 11, Card2, Card3, Card4, Card5,
     Card6, Card7, Card8, Card9, Card10, Card11, Card12, Card13, Card14, Card15, Card16)

}  // namespace Orvane::Game::Lumbrell::DidodIv
