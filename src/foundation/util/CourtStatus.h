// The game status that dialogs set and every mode reads. It lives here because all modes share it; the court's
// GameController shows it as its own.
#pragma once

#include <functional>

#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::CourtStatus {

GameStatus Get();
void Set(GameStatus status);
// Called when the status becomes one of those above 49, with that status. The court fills it.
extern std::function<void(GameStatus)> onGameover;

}  // namespace Orvane::Game::Lumbrell::CourtStatus
