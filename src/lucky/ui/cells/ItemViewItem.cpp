/*
 * Fills the head of the card, then its rules from prop.info, with 6 tokens in a row and no tip
 * considered.
 */
#include "lucky/ui/cells/ItemViewItem.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemViewItem, "Lucky.ItemViewItem");

void ItemViewItem::Display(const PropInfo &prop, ItemViewTextStyle style) {
    constexpr int TokensInRow = 6;
    constexpr float HeadHeight = 192;
    DrawHead(prop, style);
    DrawRules(prop.info, style, TokensInRow, HeadHeight);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
