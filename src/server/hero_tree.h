// The caller's development tree, as other endpoints need it.
#pragma once

#include "hero/data/HeroData.h"
#include "server/call.h"

namespace Orvane::Game::Lumbrell {

// Adds the tree to an answer whose hero has his shipped base values: what the steps add, both indexes, the talents.
void AddTree(Call &call, Hero::HeroData &reply);

}  // namespace Orvane::Game::Lumbrell
