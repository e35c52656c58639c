/*
 * Rebuilds the herb tab on each opening: the old cells go, each herb gets a new one, and the
 * height of the result is returned.
 */
#include "court/ui/reserves/ItemViewHerbGroup.h"

#include "court/ui/reserves/ItemViewHerb.h"
#include "data/modes/EmpHerb.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewHerbGroup, "ZurezaDeru.ItemViewHerbGroup");

float ItemViewHerbGroup::Open() {
    SetActive(true);
    Utils::DestoryChilds(Ref<Object>(object));
    for (const EmpHerb &herb : EmpHerb::GetHerbs()) Make<ItemViewHerb>("ItemViewHerb", object)->LoadData(herb);
    // The height below is read straight away, so the new cells must be laid out first.
    ArrangeNow(GetRect());
    return GetRect()->Height();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
