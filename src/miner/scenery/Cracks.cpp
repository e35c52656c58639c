/*
 * Picks one of three crack pictures by the health lost from Block::BronzeHealth: a loss of 2 shows
 * crack_2, 3 or more crack_3, none clears it.
 */
#include "miner/scenery/Cracks.h"

#include <algorithm>

#include "engine/format.h"
#include "miner/core/Block.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Cracks, "Miner.Cracks");

void Cracks::Show() {
    const Ref<Block> block = Get<Block>();
    if (!crack || !block) return;
    const int blows = Block::BronzeHealth - ToInt(block->Health);
    crack->picture = blows < 1 ? "" : Format("crack_{0}", std::min(blows, 3));
}

}  // namespace Orvane::Game::Lumbrell::Miner
