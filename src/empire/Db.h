// The game's database, by a short name for the many queries of this folder.
#pragma once

#include "data/DBController.h"

namespace Orvane::Game::Lumbrell {

// The player's database.
inline Database &Db() { return DBController::DB(); }

}  // namespace Orvane::Game::Lumbrell
