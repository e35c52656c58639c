/*
 * Shows the hatchery panel and builds its nests anew at each opening. GetHatcheryData sets the
 * shared egg counters, and each nest's LoadData then claims an egg if one is left and it is not
 * breeding.
 */
#include "court/ui/reserves/ItemViewHatcheryGroup.h"

#include <map>
#include <optional>

#include "court/ui/reserves/ItemViewHatchery.h"
#include "data/modes/EmpHatchery.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewHatcheryGroup, "ZurezaDeru.ItemViewHatcheryGroup");

void ItemViewHatcheryGroup::Open() {
    Ref<ItemViewHatcheryGroup> panel = FindFirst<ItemViewHatcheryGroup>(true);
    if (!panel) panel = Make<ItemViewHatcheryGroup>("ItemViewHatcheryGroup", Find("Canvas"));
    panel->object->SetLastSibling();
    panel->LoadData();
    panel->GetHatcheryData();
    panel->PlayAnimator("show", 1);
}

void ItemViewHatcheryGroup::GetHatcheryData() {
    constexpr int Nests = 12;
    const std::map<int, EmpHatchery> rows = EmpHatchery::GetHatcherys();
    Utils::DestoryChilds(content);
    // Both counters must be set before the loop. Without the reset, eggs placed at an earlier
    // opening would still count, and empty nests would get too few.
    egg_place = 0;
    egg_num = ToInt(EmpResource::GetResourceNum(BlockPropType::GeneralEgg, 0));
    // A place without a row is passed as nullopt, which draws an empty nest.
    for (int place = 0; place < Nests; ++place)
        Make<ItemViewHatchery>("ItemViewHatchery", content)
            ->LoadData(place, rows.contains(place) ? std::optional(rows.at(place)) : std::nullopt);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
