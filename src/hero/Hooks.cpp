// How the hero's mode answers the folders below it.
#include "foundation/ModeHooks.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

FILL(ModeHooks::heroPosition, PlayerController::Position);

}  // namespace Orvane::Game::Lumbrell::Hero
