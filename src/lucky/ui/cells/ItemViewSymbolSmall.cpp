#include "lucky/ui/cells/ItemViewSymbolSmall.h"

#include "lucky/ui/sheets/ItemSymbolSubView.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemViewSymbolSmall, "Lucky.ItemViewSymbolSmall");

void ItemViewSymbolSmall::OnInfo() const { ItemSymbolSubView::Create()->Show(propType); }

}  // namespace Orvane::Game::Lumbrell::Lucky
