/*
 * Marks the chosen tab by its picture and label colour, and remembers its index so that tapping it
 * again changes nothing.
 */
#include "miner/widgets/UISegmented.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UISegmented, "Miner.UISegmented");

void UISegmented::onClickSegmented(int index) {
    if (index == segmentedIndex) return;
    segmentedIndex = index;
    const auto show = [](const Ref<Image> &tab, const Ref<Text> &label, bool selected) {
        if (tab) tab->picture = selected ? "Textrues/shop_ditutou1" : "Textrues/shop_ditutou2";
        if (label) label->colour = selected ? Colour::Hex(0xF07B37) : Colour::Hex(0xBE885C);
    };
    // The two conditions are opposites, so one tab is lit whenever the other is dulled.
    show(segmented0, textSegmented0, index == 0);
    show(segmented1, textSegmented1, index != 0);
}

}  // namespace Orvane::Game::Lumbrell::Miner
