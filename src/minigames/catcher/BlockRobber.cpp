#include "minigames/catcher/BlockRobber.h"

#include "foundation/ui/Toast.h"
#include "minigames/catcher/MapController.h"
#include "minigames/catcher/UIController.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(BlockRobber, "Catcher.BlockRobber");

namespace {

// Says how the game has ended: in a toast, and in the line of advice, which stays.
void TellEnd(const std::string &toast, const std::string &advice) {
    Toast::Show(toast, 2);
    UIController::Info(advice);
}

}  // namespace

void BlockRobber::Pathfinding() {
    const bool needsWay = paths.empty() ? !mapNode->isBorder : paths.front()->isWall;
    if (needsWay) paths = MapController::PathFinding(*mapNode);
    PlayerMoveing();
}

void BlockRobber::PlayerMoveing() {
    if (mapNode->isBorder) return TellEnd("拦截失败！", "大盗逃走了，点「再来一局」再试");
    if (paths.empty()) return TellEnd("成功！", "插翅难飞，大盗落网了！");
    StandOn(*paths.front());
    paths.erase(paths.begin());
}

void BlockRobber::StandOn(MapNode &node) {
    mapNode = &node;
    SetPosition(node.position);
}

}  // namespace Orvane::Game::Lumbrell::Catcher
