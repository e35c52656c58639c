// Founds army and guard, and moves men between the fields and the ranks. All give 1.
#pragma once

#include "empire/sim/Price.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace TaskPolicySoldierHelper {

// Founds the army, which then grows by itself; with `isSoldierGrow` its first soldiers come at once.
int FoundArmy(bool isUseGold, bool isSoldierGrow);
// Recruits soldiers, and founds the army first where there is none.
int PolicyFarmerToSoldier();
// Founds the army if that has not been done; false when there is one already.
bool FoundMissingArmy();
// Founds the army with its first soldiers, or recruits for the one that there is.
void RaiseSoldiers();
// Founds the palace guard.
int FoundGuarder();
// Discharges soldiers, who don't join the people.
int PolicySoldierToFarmer();

// What founding the army would take now.
Price PriceOfArmy();
// What recruiting would take, with the founding of a missing army.
Price PriceOfRecruits();
// What `RaiseSoldiers` would take.
Price PriceOfSoldiers();
// What founding the palace guard would take.
Price PriceOfGuard();
// What a discharge would take.
Price PriceOfDischarge();
// Whether the army has yet to be founded.
bool IsArmyMissing();

}  // namespace TaskPolicySoldierHelper

namespace TaskPolicyPowerHelper {

// Founds or enlarges the army and opens the narration.
void OnPower();
// Founds the palace guard and opens the narration.
void OnGuard();

}  // namespace TaskPolicyPowerHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
