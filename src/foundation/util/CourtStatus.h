// The game status that dialogs set and every mode reads. It lives here because all modes share it; the court's
// GameController shows it as its own.
#pragma once

#include "engine/hook.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::CourtStatus {

GameStatus Get();
// Gameover is ignored once the game is over; every other value is taken, so closing a dialog goes on after all.
void Set(GameStatus status);
// Called before the status becomes Gameover. The court fills it.
inline Hook<void()> onGameover;

}  // namespace Orvane::Game::Lumbrell::CourtStatus
