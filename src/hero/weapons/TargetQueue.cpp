/*
 * Keeps one batch of monsters between calls and fetches another, by distance to the hero at that
 * moment, once the living ones are used up.
 */
#include "hero/weapons/TargetQueue.h"

#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

Ref<Object> TargetQueue::Next(int num) {
    std::erase_if(targets, [](const Ref<Object> &target) { return !target; });
    if (targets.empty()) {
        const std::vector<Ref<Object>> nearest = MonstersHelper::GetNearestMonsters(num, PlayerController::Position());
        targets.assign(nearest.begin(), nearest.end());
    }
    if (targets.empty()) return {};
    const Ref<Object> next = targets.front();
    targets.pop_front();
    return next;
}

// Destroyed entries behind a living front stay until Next clears them.
bool TargetQueue::DropDead() {
    if (targets.empty() || targets.front()) return false;
    targets.pop_front();
    return true;
}

}  // namespace Orvane::Game::Lumbrell::Hero
