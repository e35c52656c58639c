/*
 * Sends the ladder carrier along the battle's original paths and has a tile in his way display a
 * ladder, which takes the picture off his own back.
 */
#include "defence/units/BlockLadder.h"

#include "defence/battle/CampMapsController.h"
#include "defence/board/AreasController.h"
#include "defence/board/chain/Character.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BlockLadder, "Defence.BlockLadder");
COMPONENT_NAMED(BlockLadderItem, "Defence.BlockLadderItem");

void BlockLadder::TakeRoad(const std::vector<Path> &paths) {
    // The paths handed in serve only when there are no original ones.
    const std::vector<Path> first = CampMapsController::GetOriginalPaths();
    BaseEnemy::TakeRoad(first.empty() ? paths : first);
}

bool BlockLadder::MeetsTile(const Path &, const Ref<BaseBlock> &tile) {
    tile->Get<Character>()->DisplayLadder(DirectionType::Left);
    good->picture.clear();
    return false;
}

void BlockLadderItem::Die() {
    // A ladder without a tile just dies.
    if (character) AreasController::PushForce(character, true);
    BaseEnemy::Die();
}

}  // namespace Orvane::Game::Lumbrell::Defence
