// What the folders below want of the mine.
#include "data/purse/UnclaimedReward.h"
#include "engine/hook.h"
#include "miner/core/PassReward.h"

namespace Orvane::Game::Lumbrell {

AT_START(UnclaimedReward::AddPayer(Miner::PassReward::Payer, Miner::PassReward::PayUnclaimed));

}  // namespace Orvane::Game::Lumbrell
