// An office that the founder may fill.
#pragma once

#include "court/ui/officers/OfficePortrait.h"
#include "data/modes/CourtTypes.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose {

class ItemViewOfficer : public BaseItemView {
public:
    // Calls LoadData.
    void FirstFrame() override { LoadData(); }
    // Shows the office, and whether it is picked.
    void LoadData();
    // Picks it, or takes the pick back.
    void OnSelected();

    BlockOfficerType subType{};
    Ref<OfficePortrait> portrait;
    Ref<Text> tx_title, tx_info;
    Ref<Object> selectedObj;

    MORE_FIELDS(BaseItemView, subType, portrait, tx_title, tx_info, selectedObj)
    METHODS(OnSelected)

private:
    // Shows whether it is picked. A chancellor who came as a resource always is.
    void ShowMark();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Choose
