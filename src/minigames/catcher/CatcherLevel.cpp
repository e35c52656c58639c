/*
 * Holds the RECORD line for the level row declared in the header.
 */
#include "minigames/catcher/CatcherLevel.h"

namespace Orvane::Game::Lumbrell::Catcher {

RECORD(CatcherLevel);

}  // namespace Orvane::Game::Lumbrell::Catcher
