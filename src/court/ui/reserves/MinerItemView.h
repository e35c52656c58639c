// A plain cell with the icon, name and count of a good.
#pragma once

#include "data/purse/BlockPropType.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class MinerItemView : public BaseItemView {
public:
    // Shows so many of a kind.
    void LoadData(BlockPropType kind, int num);

    Ref<Image> icon;
    Ref<Text> tx_name, tx_num;

    MORE_FIELDS(BaseItemView, icon, tx_name, tx_num)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
