#include "minigames/catcher/BlockRobber.h"

#include "foundation/ui/Toast.h"
#include "minigames/catcher/MapController.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(BlockRobber, "Catcher.BlockRobber");

void BlockRobber::Pathfinding() {
    const bool needsWay = paths.empty() ? !mapNode->isBorder : paths.front()->isWall;
    if (needsWay) paths = MapController::PathFinding(*mapNode);
    PlayerMoveing();
}

void BlockRobber::PlayerMoveing() {
    if (mapNode->isBorder) return Toast::Show("拦截失败！", 2);
    if (paths.empty()) return Toast::Show("成功！", 2);
    StandOn(*paths.front());
    paths.erase(paths.begin());
}

void BlockRobber::StandOn(MapNode &node) {
    mapNode = &node;
    SetPosition(node.position);
}

}  // namespace Orvane::Game::Lumbrell::Catcher
