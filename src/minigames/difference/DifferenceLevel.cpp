/*
 * Registers the level and player records of the odd-character puzzle.
 */
#include "minigames/difference/DifferenceLevel.h"

namespace Orvane::Game::Lumbrell::Difference {

RECORD(DifferenceLevel);
RECORD(DifferenceUser);

}  // namespace Orvane::Game::Lumbrell::Difference
