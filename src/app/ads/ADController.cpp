/*
 * Registers ADController, which adds only a template name to LazySingleton.
 */
#include "app/ads/ADController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(ADController);

}  // namespace Orvane::Game::Lumbrell
