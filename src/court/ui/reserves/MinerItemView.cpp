/*
 * Fills one cell from a kind and a count. Picture and name are both looked up by the kind, so the
 * two cannot disagree.
 */
#include "court/ui/reserves/MinerItemView.h"

#include "data/purse/DataHelper.h"
#include "engine/format.h"
#include "foundation/assets/IconResController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(MinerItemView, "ZurezaDeru.MinerItemView");

void MinerItemView::LoadData(BlockPropType kind, int num) {
    icon->picture = IconResController::GetIcon(kind);
    tx_name->text = DataHelper::GetPropName(kind);
    tx_num->text = Format("{0}", num);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
