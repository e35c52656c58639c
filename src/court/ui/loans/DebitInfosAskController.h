// Asks how to borrow when the treasury has too little grain for a relief.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class DebitInfosAskController : public CourtDialog<DebitInfosAskController> {
public:
    static constexpr std::string_view Template = "DebitInfosAskController";

    // Opens it and says what the treasurer's loan may come to.
    void Show() override;
    // Lets the treasurer take a random loan, and tells of it.
    void OnQuickDebit();
    // Leaves for the list of offers.
    void OnDebit();

    Ref<Text> tx_quick;

    MORE_FIELDS(BaseDialogController, tx_quick)
    METHODS(OnClose, OnQuickDebit, OnDebit)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
