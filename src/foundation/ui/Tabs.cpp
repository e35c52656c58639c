/*
 * Paints a row of tabs by picture and text colour. Each call rewrites every tab, so the former
 * selection needn't be known, and a number outside the row leaves all of them normal.
 */
#include "foundation/ui/Tabs.h"

#include "foundation/assets/ResourcesController.h"

namespace Orvane::Game::Lumbrell {

void SelectTab(const std::vector<Ref<Image>> &tabs, int selected) {
    const Ref<ResourcesController> registry = ResourcesController::Get();
    for (int i = 0; i < int(tabs.size()); ++i) {
        const Ref<Image> &tab = tabs[size_t(i)];
        tab->picture = i == selected ? registry->sp_tabSelected : registry->sp_tabNormal;
        tab->object->GetBelow<Text>()->colour = i == selected ? Palette::LightPaper : Palette::Ink;
    }
}

}  // namespace Orvane::Game::Lumbrell
