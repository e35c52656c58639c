/*
 * Names the catcher's and the sentences' versions of the shared button.
 */
#include "minigames/frame/ModeButton.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(Catcher::CatcherButton, "Catcher.CatcherButton");
COMPONENT_NAMED(Sentence::SentenceButton, "Sentence.SentenceButton");

}  // namespace Orvane::Game::Lumbrell
