#include "foundation/util/CourtStatus.h"

#include <utility>

namespace Orvane::Game::Lumbrell::CourtStatus {

std::function<void(GameStatus)> onGameover;

namespace {
GameStatus status = GameStatus::Idle;
}

GameStatus Get() { return status; }

void Set(GameStatus value) {
    const GameStatus before = std::exchange(status, value);
    if (int(value) > 49 && int(before) <= 49 && onGameover) onGameover(value);
}

}  // namespace Orvane::Game::Lumbrell::CourtStatus
