// Small helpers of the mine.
#pragma once

#include <functional>
#include <string_view>

#include "engine/routine.h"
#include "miner/core/GameLogicController.h"

namespace Orvane::Game::Lumbrell::Miner::Util {

// A routine that waits so many game seconds and then calls once; it ends with the component that runs it.
Routine delayToInvokeDo(std::function<void()> action, float delaySeconds);
// The direction from one point to another in degrees, counter-clockwise from the right; of equal points it is not a
// number.
double getAngle(double px1, double py1, double px2, double py2);
// The colour that a diamond breaks.
BlockType PropsTypeToBlockType(BlockType kind);
// A column for the start.
int getRandomPositionX();
// The levels that ship.
LevelTable ReadLevelData();
// id=3#data=0,0,1,3,4,6,6#diamond=10#energy=2#item=1: a line for each level.
LevelTable ParseLevelData(std::string_view text);

}  // namespace Orvane::Game::Lumbrell::Miner::Util
