#include "miner/core/ForBeginners.h"

#include "miner/player/MinerUser.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(ForBeginners, "Miner.ForBeginners");

void ForBeginners::FirstFrame() {
    // The running dive counts already.
    if (MinerUser::Data().play > 1) Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Miner
