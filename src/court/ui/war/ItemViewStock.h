// An amount of a good, such as a prize.
#pragma once

#include "data/purse/BlockPropType.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewStock : public BaseItemView {
public:
    // Shows icon, name and number.
    void LoadData(BlockPropType type, int num);

    Ref<Image> icon;
    Ref<Text> tx_name, tx_num;

    MORE_FIELDS(BaseItemView, icon, tx_name, tx_num)
};

class ItemViewChallenge : public ItemViewStock {};
class ItemViewDefense : public ItemViewStock {};
class MinerItemView : public ItemViewStock {};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
