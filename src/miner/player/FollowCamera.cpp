/*
 * Eases its own height towards the miner's, by a share of the gap in each late frame.
 */
#include "miner/player/FollowCamera.h"

#include "miner/player/Player.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(FollowCamera, "Miner.FollowCamera");

void FollowCamera::LateFrame() {
    const Ref<Player> player = Player::Instance();
    if (!player) return;
    const Vec3 place = Position();
    // With a pull of 0.12, a gap of 1 shrinks to 0.88.
    SetPosition({place.x, Lerp(place.y, player->Position().y + offset, pull), place.z});
}

}  // namespace Orvane::Game::Lumbrell::Miner
