// The palace guard's sword and armour, as every screen upgrades them. Without `isSword` the armour is meant.
#pragma once

#include <string>

#include "empire/sim/Price.h"

namespace Orvane::Game::Lumbrell::Defence::GuardArms {

// The face price of the next step; below 0 while the piece is locked.
float PriceOf(bool isSword);
// What the treasury would lose for it.
ZurezaDeru::Price CostOf(bool isSword);
// The steps that were taken in the current level.
int StepsInLevel(bool isSword);
// Raises a piece by a step and counts that into the level.
void Upgrade(bool isSword, bool isGold);
// Pays for the next step from the treasury.
void Pay(bool isSword);
// Refuses an upgrade: that of the sword in the queue of toasts, that of the armour at once.
void Refuse(bool isSword, const std::string &reason);

}  // namespace Orvane::Game::Lumbrell::Defence::GuardArms
