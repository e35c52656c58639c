// What the founder's picks bring a new empire.
#pragma once

#include <vector>

#include "data/modes/HallThingAble.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::FoundingPicks {

// Grants the goods or the blessing of a pick.
void Grant(const HallThingAble &thing);
// Adds all picks to the nation's figures; science also makes more of the land arable.
void RaisePowers(const std::vector<HallThingAble> &things);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::FoundingPicks
