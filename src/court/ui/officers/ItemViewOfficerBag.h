// Something that an officer owns.
#pragma once

#include "empire/records/HallOfficerBag.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewOfficerBag : public BaseItemView {
public:
    // Shows icon, name and amount.
    void LoadData(const HallOfficerBag &bag);

    Ref<Image> icon;
    Ref<Text> tx_name, tx_num;

    MORE_FIELDS(BaseItemView, icon, tx_name, tx_num)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
