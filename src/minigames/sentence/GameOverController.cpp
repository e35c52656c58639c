/*
 * Hands the result dialog the played level's answer, broken into lines by InVerses as the answer
 * line is.
 */
#include "minigames/sentence/GameOverController.h"

#include "minigames/sentence/UIController.h"

namespace Orvane::Game::Lumbrell::Sentence {

COMPONENT_NAMED(GameOverController, "Sentence.GameOverController");

std::string GameOverController::Solution() const { return InVerses(GameController::PlayedLevel()->answer); }

}  // namespace Orvane::Game::Lumbrell::Sentence
