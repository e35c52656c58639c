// The game status that dialogs set and every mode reads. It lives here because all modes share it; the court's
// GameController shows it as its own.
#pragma once

#include "engine/hook.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::CourtStatus {

// The status.
GameStatus Get();
// Once it is Gameover nothing is taken any more, so a dialog that closes after the end doesn't start the game again.
void Set(GameStatus status);
// Sets it also after the end, as a new scene does.
void Restart(GameStatus status);
// Called when the status has become Gameover. The empire fills it.
inline Hook<void()> onGameover;

}  // namespace Orvane::Game::Lumbrell::CourtStatus
