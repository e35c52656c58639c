// The pieces of equipment that the server has given out.
#pragma once

#include "hero/data/HeroEquipment.h"
#include "server/call.h"

namespace Orvane::Game::Lumbrell {

// The game knows a piece by its `id`.
struct ServerPiece : Hero::HeroEquipment {
    int user_id = 0;

    MORE_FIELDS(Hero::HeroEquipment, user_id)
};

// Gives the caller a new piece of a code at level 1, and answers it as the game stores it.
Hero::HeroEquipment GivePiece(Call &call, BlockPropType type, Hero::HeroEquipmentSourceType source);

}  // namespace Orvane::Game::Lumbrell
