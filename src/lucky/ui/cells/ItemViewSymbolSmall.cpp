/*
 * Registers the small cell by name; its drawing is inline in the header.
 */
#include "lucky/ui/cells/ItemViewSymbolSmall.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemViewSymbolSmall, "Lucky.ItemViewSymbolSmall");

}  // namespace Orvane::Game::Lumbrell::Lucky
