/*
 * Registers the panel and closes it by destroying its object.
 */
#include "app/menus/LandGame.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(LandGame);

void LandGame::OnClose() { Destroy(object); }

}  // namespace Orvane::Game::Lumbrell
