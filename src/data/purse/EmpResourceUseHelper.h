// Every expense of the player. Amounts of 0 or less are ignored, and nothing falls below 0.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"

namespace Orvane::Game::Lumbrell::EmpResourceUseHelper {

// These spend one of the main kinds. After land the fields are worked out anew; energy is stamped with the time.
void UseGold(float amount);
void UseGoldForce(float gold);
void UseFood(float amount);
void UseLand(float amount);
void UsePopul(float amount);
void UseEnergy(float amount);
// Nothing is spent when there are fewer.
void UseKey(float amount);
// Spends a good; one that is used up is no longer listed.
void UseItem(BlockPropType propType, float amount);
// Spends any kind. For other than land, people, grain and gold, a negative number adds.
void Use(BlockPropType sub_type, float num);
// The people's own store; it may fall below 0.
void UseFoodStore(float amount);

// Soldiers and guards leave, with a line for the narration.
void SendingSoldier(float amount, const std::string &note = "");
void ReduceSoldier(float amount, const std::string &note = "");
void ReduceWorkingSoldier(float amount, const std::string &note = "");
void SendingGuarder(float amount);
void ReduceGuarder(float amount);

}  // namespace Orvane::Game::Lumbrell::EmpResourceUseHelper
