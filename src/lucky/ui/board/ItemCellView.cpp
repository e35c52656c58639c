#include "lucky/ui/board/ItemCellView.h"

#include "engine/physics.h"
#include "lucky/ui/ResController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemCellView, "Lucky.ItemCellView");

void ItemCellView::Created() {
    item = Get<BlockItem>();
    item->view.Attach(this);
}

void ItemCellView::Display() {
    // An item that is hidden behind the cell for "more" must not take its taps.
    Get<Box>()->SetEnabled(object->LocalScale().x > 0);
    sr_icon->picture = ResController::GetPropSprite(item->propType);
    sr_frame->colour =
        ResController::QualityColour(item->propItem ? item->propItem->quality_type : PropQualityType::No);
}

void ItemCellView::Tapped(Vec2) {
    PlayDust();
    item->OnClick();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
