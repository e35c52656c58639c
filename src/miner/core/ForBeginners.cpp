#include "miner/core/ForBeginners.h"

#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(ForBeginners, "Miner.ForBeginners");

void ForBeginners::FirstFrame() {
    if (MinerUser::Data().best_lv > 0) Destroy(object);
}

void ForBeginners::Frame() {
    const Ref<Player> player = Player::Instance();
    if (player && player->Y > rows) Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Miner
