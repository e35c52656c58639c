// The look of an owned item in its row.
#pragma once

#include "lucky/board/BlockItem.h"
#include "lucky/ui/board/BaseCellView.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemCellView : public BaseCellView {
public:
    // Becomes the view of the item on its object.
    void Created() override;
    // Draws the item in the frame of its quality.
    void Display() override;
    // Opens the item's details.
    void Tapped(Vec2) override;

private:
    Ref<BlockItem> item;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
