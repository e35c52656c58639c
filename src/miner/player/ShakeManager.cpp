#include "miner/player/ShakeManager.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(ShakeManager, "Miner.ShakeManager");

void ShakeManager::Frame() {
    const float x = Position().x;
    // Sums of steps never meet the edge exactly.
    constexpr float edge = 0.0199f;
    if (x >= edge) isLeft = true;
    if (x <= -edge) isLeft = false;
    object->Translate({isLeft ? -offset : offset, 0});
}

}  // namespace Orvane::Game::Lumbrell::Miner
