// A character or a number of a rule text.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "lucky/rules/ParseHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemViewText : public BaseItemView {
public:
    // Shows a text in one of its two colours, and takes the width that it needs.
    void Display(const std::string &value, ItemViewTextStyle style);
    // Shows nothing, and ends the line that it stands in.
    void BreakLine();

    Ref<Text> tx_whiteValue, tx_blackValue;

    MORE_FIELDS(BaseItemView, tx_whiteValue, tx_blackValue)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
