/*
 * Fills an item view from a kind of good and an amount. The kind alone decides both icon and name,
 * and the three derived views inherit this filling unchanged, differing only in their registered
 * names.
 */
#include "court/ui/war/ItemViewStock.h"

#include "data/purse/DataHelper.h"
#include "foundation/assets/IconResController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewStock, "ZurezaDeru.ItemViewStock");
COMPONENT_NAMED(ItemViewChallenge, "ZurezaDeru.ItemViewChallenge");
COMPONENT_NAMED(ItemViewDefense, "ZurezaDeru.ItemViewDefense");
COMPONENT_NAMED(MinerItemView, "ZurezaDeru.MinerItemView");

void ItemViewStock::LoadData(BlockPropType type, int num) {
    icon->picture = IconResController::GetIcon(type);
    tx_name->text = DataHelper::GetPropName(type);
    tx_num->text = std::to_string(num);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
