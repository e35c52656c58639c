/*
 * Gives the result dialog its component name; its class adds only a template and a scene.
 */
#include "minigames/sheep/GameOverController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(GameOverController, "DidodIv.GameOverController");

}  // namespace Orvane::Game::Lumbrell::DidodIv
