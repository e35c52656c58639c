// The base of everything in a dialog that shows the picture of a symbol, an item or an asset.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class PropCell : public BaseItemView {
public:
    PropType propType{};
    Ref<Image> im_icon;
    // The label on the picture, and the frame that shows the quality; a template may lack both.
    Ref<Text> tx_value;
    Ref<Image> im_frame;

    MORE_FIELDS(BaseItemView, im_icon, tx_value, im_frame)

protected:
    // Keeps a type and draws it; without a picture the icon shows nothing.
    void DrawProp(PropType type, PropQualityType quality = PropQualityType::No);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
