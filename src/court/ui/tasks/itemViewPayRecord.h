// A payment in the ledger.
#pragma once

#include "empire/records/HallFinance.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class itemViewPayRecord : public BaseItemView {
public:
    // Shows what was paid or embezzled, and by whom.
    void display(const HallFinance &record);
    // Alias of display, which lists call.
    void LoadData(const HallFinance &record) { display(record); }

    Ref<Text> textName, textofficer, textPayGoldNum, textPayFoodNum;
    // Says that the next payment contains the sum.
    Ref<Object> includedObj;

    MORE_FIELDS(BaseItemView, textName, textofficer, textPayGoldNum, textPayFoodNum, includedObj)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
