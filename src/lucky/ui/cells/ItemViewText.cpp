/*
 * Shows one token of a rule text in the white or the black label, or ends a line as an empty cell.
 */
#include "lucky/ui/cells/ItemViewText.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemViewText, "Lucky.ItemViewText");

void ItemViewText::Display(const std::string &value, ItemViewTextStyle style) {
    const bool isWhite = style == ItemViewTextStyle::White || style == ItemViewTextStyle::Num;
    // Without a white label in the template the black one takes over, so tx_blackValue must be
    // there.
    const Ref<Text> shown = isWhite && tx_whiteValue ? tx_whiteValue : tx_blackValue;
    if (tx_whiteValue) tx_whiteValue->text.clear();
    tx_blackValue->text.clear();
    shown->text = value;
    GetRect()->SetWidth(shown->PreferredWidth());
}

void ItemViewText::BreakLine() { GetRect()->SetSize({object->Parent()->GetRect()->Width(), 0}); }

}  // namespace Orvane::Game::Lumbrell::Lucky
