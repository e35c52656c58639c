/*
 * Registers the mark as a component; the class switches it inline.
 */
#include "court/ui/notices/WarningView.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(WarningView, "ZurezaDeru.WarningView");

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
