// One of the things that an empire can start with.
#pragma once

#include "data/modes/HallThingAble.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose {

class ItemViewThing : public BaseItemView {
public:
    // Shows a row, and whether it is picked.
    void LoadData(const HallThingAble &row);
    // Picks it, or takes the pick back.
    void OnSelected();

    Ref<Image> im_icon;
    // The character that stands in for an icon, the name, and the description.
    Ref<Text> tx_name, tx_title, tx_info;
    Ref<Object> selectedObj;

    MORE_FIELDS(BaseItemView, im_icon, tx_name, tx_title, tx_info, selectedObj)
    METHODS(OnSelected)

private:
    // Shows whether it is picked.
    void ShowMark();

    HallThingAble thing;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose
