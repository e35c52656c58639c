// Books a run that has ended, and tells the server of it.
#pragma once

#include <vector>

#include "foundation/net/BaseModel.h"
#include "foundation/util/GameEnums.h"
#include "hero/battle/DroppedValue.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace RunReport {

// What the run has brought, an entry for each type, in the order of the report's fields.
using Loot = std::vector<DroppedValue>;

// Saves the run's kills and time, reports it, credits its loot and goes back to the map. When the server refuses or is
// silent, the player is told why and is credited all the same.
void GameOverPassLevel(GameStatus status, const Loot &prarms);
// Credits the loot of a result on which the game was closed, and tells the player.
void ClaimLeftLoot();
// The report's fields.
HttpFields Form(GameStatus status, const Loot &prarms);
// Adds the loot to the purse. Pieces of equipment are left out: they come with the server's answer.
void OnUpdateData(const Loot &prarms);

}  // namespace RunReport

}  // namespace Orvane::Game::Lumbrell::Hero
