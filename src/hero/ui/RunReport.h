// Books a run that has ended, and tells the server of it.
#pragma once

#include <string>
#include <vector>

#include "foundation/net/BaseModel.h"
#include "foundation/util/GameEnums.h"
#include "hero/battle/DroppedValue.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace RunReport {

// What the run has brought, an entry for each type, in the order of the report's fields.
using Loot = std::vector<DroppedValue>;
// The name under which unclaimed loot is saved.
constexpr const char *Payer = "hero";

// Reports the run, credits its loot and goes back to the map. When the server refuses or is silent, the player is told
// why and is credited all the same.
void GameOverPassLevel(GameStatus status, const Loot &prarms);
// Saves what the run's result shows, in the place of what it showed before: the purse's share as an `UnclaimedReward`,
// and the report that brings the pieces as a `HeroOpenReport`. The first time it also counts the run's kills and time.
void KeepResult(GameStatus status, const Loot &loot);
// Credits loot that was saved and never claimed.
void PayUnclaimed(const std::string &saved);
// The report's fields.
HttpFields Form(GameStatus status, const Loot &prarms);
// Adds the loot to the purse. Pieces of equipment are left out: they come with the server's answer.
void OnUpdateData(const Loot &prarms);

}  // namespace RunReport

}  // namespace Orvane::Game::Lumbrell::Hero
