// What kinds of resources and empire levels are called.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"

namespace Orvane::Game::Lumbrell::DataHelper {

// "酒", and with its measure word "瓶酒"; empty for kinds that have no name.
std::string GetPropName(BlockPropType subType);
std::string GetPropFullName(BlockPropType subType);
// The rank title of an empire level.
std::string GetStampValue(int level);

}  // namespace Orvane::Game::Lumbrell::DataHelper
