/*
 * Gives the loading dialog its component name; its class adds only a template.
 */
#include "minigames/sheep/SheepPreLoadController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(SheepPreLoadController, "DidodIv.SheepPreLoadController");

}  // namespace Orvane::Game::Lumbrell::DidodIv
