// What must hold for a level of the classical theme. The build runs this on all that ship.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "lucky/records/LuckyLevel.h"

namespace Orvane::Game::Lumbrell::Lucky {

// What is wrong with a level and the text of its lines, a line each. It leaves the level's definitions loaded.
std::vector<std::string> CheckLevel(const LuckyLevel &level, std::string_view text);

}  // namespace Orvane::Game::Lumbrell::Lucky
