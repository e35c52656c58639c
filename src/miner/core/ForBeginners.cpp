#include "miner/core/ForBeginners.h"

#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(ForBeginners, "Miner.ForBeginners");

void ForBeginners::FirstFrame() {
    // The running dive counts already.
    if (MinerUser::Data().play > 1) Destroy(object);
}

void ForBeginners::Frame() {
    const Ref<Player> player = Player::Instance();
    if (player && player->Y > rows) Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Miner
