/*
 * Shows one possession of an officer, with the amount worded to suit its kind.
 */
#include "court/ui/officers/ItemViewOfficerBag.h"

#include "data/purse/BlockPropType.h"
#include "data/purse/DataHelper.h"
#include "engine/format.h"
#include "foundation/assets/IconResController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewOfficerBag, "ZurezaDeru.ItemViewOfficerBag");

void ItemViewOfficerBag::LoadData(const HallOfficerBag &bag) {
    icon->picture = IconResController::GetIcon(bag.sub_type);
    tx_name->text = DataHelper::GetPropName(bag.sub_type);
    // Land and people have formats of their own; other goods are shown as whole numbers with
    // grouped digits, so 1234 reads 1,234.
    if (bag.sub_type == BlockPropType::MainLand) tx_num->text = Utils::FamatArea(bag.num);
    else if (bag.sub_type == BlockPropType::MainPopul) tx_num->text = Utils::FamatPopul(bag.num);
    else tx_num->text = Format("{0:N0}", bag.num);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
