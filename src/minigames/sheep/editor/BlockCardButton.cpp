/*
 * Registers the button for rows and columns as a component.
 */
#include "minigames/sheep/editor/BlockCardButton.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(BlockCardButton, "DidodIv.BlockCardButton");

}  // namespace Orvane::Game::Lumbrell::DidodIv
