// A line of an officer's log.
#pragma once

#include "empire/records/HallOfficerHistory.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewOfficer : public BaseItemView {
public:
    // Shows the line and its number.
    void LoadData(const HallOfficerHistory &line);
    // Redraws the hall's counters.
    void OnAssignWorker();

    Ref<Text> tx_info, tx_num;

    MORE_FIELDS(BaseItemView, tx_info, tx_num)
    METHODS(OnAssignWorker)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
