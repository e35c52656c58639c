/*
 * Turns a list of pieces into cards and remembers them for later passes. Show replaces both the
 * children and the cache, so cards taken from an earlier call are stale, while ReDisplay repaints
 * the same cards and keeps their order.
 */
#include "hero/bag/EquipmentTable.h"

#include <algorithm>

#include "foundation/util/Utils.h"
#include "hero/bag/EquipmentReplies.h"
#include "hero/bag/HeroEquipmentResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentTable, "Hero.EquipmentTable");

bool EquipmentTable::Show(const std::vector<HeroEquipment> &list, bool isMain) {
    BaseController::DestoryChilds(tf_contentMain);
    equipmentItemViewsCache.clear();
    SetActive(!list.empty());
    for (const HeroEquipment &piece : list) {
        const Ref<EquipmentItemView> card = HeroEquipmentResController::GetEquipmentItemView(tf_contentMain);
        card->object->name = Format("card-{0}", equipmentItemViewsCache.size());
        card->Display(piece, isMain, false);
        equipmentItemViewsCache.push_back(card);
    }
    // Asked only after the loop, because IsCombinable counts the cached cards. Cards hidden as
    // worn are in the cache too and count towards the three.
    return std::ranges::any_of(list, [this](const HeroEquipment &piece) { return IsCombinable(piece.type); });
}

void EquipmentTable::ReDisplay() {
    for (const Ref<EquipmentItemView> &card : equipmentItemViewsCache) card->ReDisplay();
}

bool EquipmentTable::IsCombinable(BlockPropType type) const {
    const auto isEqual = [type](const Ref<EquipmentItemView> &card) { return card->equipment->type == type; };
    return size_t(std::ranges::count_if(equipmentItemViewsCache, isEqual)) >= CombinedBackEquipment::Materials;
}

}  // namespace Orvane::Game::Lumbrell::Hero
