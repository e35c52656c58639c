// The fields of the empire: how large they are, how much of them the people can farm, and what they bear.
#pragma once

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicLandController {

// The arable area of so much land, in 亩.
float GetMu(float land);
// That of the empire.
float GetMu();
// Works out the share of it that the people can farm.
float GetWorkForce();
// That share as it was last worked out.
float WorkForce();
// The grain that the arable area of so much land bears in a second.
float YieldOf(float land);
// That of the empire; `isRefresh` reads the player's row afresh first.
float GetSecondFoodYield(bool isRefresh);
// That yield as it was last worked out.
float PerSecondFoodYield();
// Works out yield and share anew.
void Init(bool isRefresh);
// The arable area for each farmer; 0 without people.
float GetPerWorkMu();
// The area that one farmer can farm.
float GetPcal();
// The gold that the people make in a second, which is as much as the grain tax.
float GetGoldProduction();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicLandController
