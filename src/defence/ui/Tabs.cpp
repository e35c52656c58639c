/*
 * Restyles the whole row on each call, so no earlier choice has to be remembered; an index outside
 * the row leaves no tab chosen.
 */
#include "defence/ui/Tabs.h"

namespace Orvane::Game::Lumbrell::Defence {

void ShowTab(const std::vector<Ref<Image>> &tabs, int chosen) {
    for (int i = 0; i < int(tabs.size()); ++i) {
        const Ref<Image> &tab = tabs[size_t(i)];
        tab->picture = i == chosen ? "button_red" : "button_paper";
        tab->object->GetBelow<Text>()->colour = i == chosen ? Palette::Paper : Palette::Ink;
    }
}

}  // namespace Orvane::Game::Lumbrell::Defence
