/*
 * Keeps one status for all modes; reaching Gameover locks it and calls the hook, until a restart
 * overwrites it unchecked.
 */
#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell::CourtStatus {

namespace {
GameStatus status = GameStatus::Idle;
}

GameStatus Get() { return status; }

void Set(GameStatus value) {
    const bool ends = value == GameStatus::Gameover;
    // After GameoverFailed, for example, a later Gameover is refused, so the hook stays silent.
    if (status == GameStatus::Gameover || (ends && status > GameStatus::Gameover)) return;
    status = value;
    if (ends) onGameover();
}

void Restart(GameStatus value) { status = value; }

}  // namespace Orvane::Game::Lumbrell::CourtStatus
