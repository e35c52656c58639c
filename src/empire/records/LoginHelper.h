// The founding ministers of a new empire.
#pragma once

#include <vector>

#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LoginHelper {

// Seats the founder's picks without pay and adds their gifts to the nation; seats that are held are skipped.
void OfficerEnroll(const std::vector<BlockOfficerType> &officerTypes);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LoginHelper
