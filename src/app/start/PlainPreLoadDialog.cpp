/*
 * Makes a component of the loading dialog that runs only FirstSteps.
 */
#include "app/start/PlainPreLoadDialog.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(PlainPreLoadDialog);

}  // namespace Orvane::Game::Lumbrell
