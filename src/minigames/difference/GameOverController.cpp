/*
 * Makes the solution text from the played level's word3, with a line break for every space, so "a
 * b" takes two lines.
 */
#include "minigames/difference/GameOverController.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Difference {

COMPONENT_NAMED(GameOverController, "Difference.GameOverController");

std::string GameOverController::Solution() const { return Replace(GameController::PlayedLevel()->word3, " ", "\n"); }

}  // namespace Orvane::Game::Lumbrell::Difference
