// The catalogue of what the defence can grant. The build holds the shipped abilities against it.
#pragma once

#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"

namespace Orvane::Game::Lumbrell::DefencePropAbilityHelper {

// Every kind that an idiom can grant, but for the workers.
const std::vector<BlockPropType> &PropTypes();
// What a kind is called; empty for kinds outside the catalogue, as with the next two.
std::string GetName(BlockPropType skillType);
// What a kind does.
std::string GetInfo(BlockPropType skillType);
// The folder of its pictures.
std::string GetDir(BlockPropType skillType);
// 1 for nature and kung fu, 2 for swords, bows and armour, else 0.
int GetGroupId(BlockPropType skillType);

}  // namespace Orvane::Game::Lumbrell::DefencePropAbilityHelper
