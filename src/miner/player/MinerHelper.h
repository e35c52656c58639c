// Which treasure of the mine is which good of the court.
#pragma once

#include "data/purse/BlockPropType.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner::MinerHelper {

// `empty` for goods that no miner finds.
BlockType GetMinerTypeFromBlockPropType(BlockPropType propType);

}  // namespace Orvane::Game::Lumbrell::Miner::MinerHelper
