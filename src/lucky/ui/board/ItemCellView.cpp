#include "lucky/ui/board/ItemCellView.h"

#include "lucky/ui/ResController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemCellView, "Lucky.ItemCellView");

void ItemCellView::Created() {
    item = Get<BlockItem>();
    item->view.Attach(this);
}

void ItemCellView::Display() {
    sr_icon->picture = ResController::GetPropSprite(item->propType);
    sr_frame->colour =
        ResController::QualityColour(item->propItem ? item->propItem->quality_type : PropQualityType::No);
}

void ItemCellView::Tapped(Vec2) {
    PlayDust();
    item->OnClick();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
