/*
 * Destroys the object a set time after it is switched on.
 */
#include "foundation/assets/Fleeting.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(Fleeting);

void Fleeting::Enabled() {
    After(seconds, [this] { Destroy(object); });
}

}  // namespace Orvane::Game::Lumbrell
