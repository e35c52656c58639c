/*
 * Names the loading dialog's component; its behaviour comes from LevelPreLoader.
 */
#include "minigames/sentence/SentencePreLoadController.h"

namespace Orvane::Game::Lumbrell::Sentence {

COMPONENT_NAMED(SentencePreLoadController, "Sentence.SentencePreLoadController");

}  // namespace Orvane::Game::Lumbrell::Sentence
