/*
 * Stateless helpers for timing, directions, colours and start columns.
 */
#include "miner/core/Util.h"

#include <cmath>

#include "engine/time.h"
#include "miner/core/MapsController.h"

namespace Orvane::Game::Lumbrell::Miner {

Routine Util::delayToInvokeDo(std::function<void()> action, float delaySeconds) {
    // The action is held by value, since the caller has moved on by the time the wait ends.
    co_await delaySeconds;
    action();
}

double Util::getAngle(double px1, double py1, double px2, double py2) {
    const double dx = px2 - px1, dy = py2 - py1;
    const double angle = std::acos(dx / std::sqrt(dx * dx + dy * dy)) * 180 / std::acos(-1.0);
    // The arc cosine covers only 0 to 180, so directions below are mirrored: straight down gives
    // 90, hence 270.
    return dy < 0 ? 360 - angle : angle;
}

BlockType Util::PropsTypeToBlockType(BlockType kind) {
    switch (kind) {
    case BlockType::diamond_Blue: return BlockType::block_Blue;
    case BlockType::diamond_Green: return BlockType::block_Green;
    case BlockType::diamond_Red: return BlockType::block_Red;
    case BlockType::diamond_Yellow: return BlockType::block_Yellow;
    case BlockType::diamond_Bronze: return BlockType::block_Bronze;
    default: return BlockType::empty;
    }
}

// The upper bound is exclusive: 8 columns give 2 to 6.
int Util::getRandomPositionX() { return Random::Range(2, MapsController::W - 1); }

}  // namespace Orvane::Game::Lumbrell::Miner
