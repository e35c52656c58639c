#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell::CourtStatus {

std::function<void()> onGameover;

namespace {
GameStatus status = GameStatus::Idle;
}

GameStatus Get() { return status; }

void Set(GameStatus value) {
    if (value == GameStatus::Gameover) {
        if (status >= GameStatus::Gameover) return;
        if (onGameover) onGameover();
    }
    status = value;
}

}  // namespace Orvane::Game::Lumbrell::CourtStatus
