#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell::CourtStatus {

namespace {
GameStatus status = GameStatus::Idle;
}

GameStatus Get() { return status; }

void Set(GameStatus value) {
    if (value == GameStatus::Gameover) {
        if (status >= GameStatus::Gameover) return;
        onGameover();
    }
    status = value;
}

}  // namespace Orvane::Game::Lumbrell::CourtStatus
