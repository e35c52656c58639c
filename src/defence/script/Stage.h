// Sets scenes of a battle up for scripts, tests and benchmarks, whatever the levels hold and the player owns.
//
//     stage 2                          enters a level's battle without its waves and archers
//     stage wave villager=3 ladder=1   sends a last wave, by the columns of DefenseLevelData
//     stage archers 4 1                adds plain and shield archers to the camp
//     stage tower CannonRare 2 -1 1    builds a tower on a cell, at a level
//     stage gate 3 0 -3 Left           puts a gate of a level there, only to be looked at
//     stage unit block_dog -2 4        puts a copy of a template there
//     stage grant NaturePowerFire      grants an ability as an idiom would
//     stage kungfu KungfuKingkong      starts a skill
//     stage show Army                  opens a dialog that no tap leads to
//     stage end GameoverSuccessed      ends the battle
//     stage expect GameoverFailed      fails unless the battle has this status
#pragma once

#include "defence/units/BlockWeapon.h"
#include "empire/army/DefenseLevelData.h"
#include "engine/routine.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace Stage {

// Enters a level's battle, and takes its waves and archers out.
Routine Enter(int level);
// Sends a wave as the level's last.
void SendWave(DefenseLevelData wave);
// Builds a tower for nothing, in the place of what is on the cell.
Ref<BlockWeapon> BuildTower(BlockPropType kind, BoardCell cell, int level = 0);

}  // namespace Stage

}  // namespace Orvane::Game::Lumbrell::Defence
