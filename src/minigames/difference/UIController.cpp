/*
 * Names this puzzle's screen, block and registry components, which take their behaviour from the
 * shared templates.
 */
#include "minigames/difference/UIController.h"

namespace Orvane::Game::Lumbrell::Difference {

COMPONENT_NAMED(UIController, "Difference.UIController");
COMPONENT_NAMED(BlockCharacter, "Difference.BlockCharacter");
COMPONENT_NAMED(SentenceResController, "Difference.SentenceResController");

}  // namespace Orvane::Game::Lumbrell::Difference
