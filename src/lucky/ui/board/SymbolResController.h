// The pieces of rule texts, the lightning arcs, and the pictures that scroll through the reels.
#pragma once

#include "foundation/ui/LightningArc.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemViewImage;
class ItemViewText;

class SymbolResController {
public:
    // A new text token, a compact one, and a new picture token, at the end of a row.
    static Ref<ItemViewText> GetItemViewText(const Ref<Object> &row);
    static Ref<ItemViewText> GetItemViewText2(const Ref<Object> &row);
    static Ref<ItemViewImage> GetItemViewImage(const Ref<Object> &row);
    // A new lightning arc for a swap or a gift of gold, and one for a removal.
    static Ref<LightningArc> GetLightningArc();
    static Ref<LightningArc> GetLightningArcRemove();
    // A random symbol for a filler cell; it may be the empty one.
    static PropType GetRandomPropType();
};

}  // namespace Orvane::Game::Lumbrell::Lucky
