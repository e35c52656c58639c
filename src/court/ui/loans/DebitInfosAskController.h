// Asks how to borrow when the treasury has too little grain for a relief.
#pragma once

#include "court/ui/kit/CourtDialog.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class DebitInfosAskController : public CourtDialog<DebitInfosAskController> {
public:
    static constexpr std::string_view Template = "DebitInfosAskController";

    // Lets the treasurer take a random loan, and tells of it.
    void OnQuickDebit();
    // Leaves for the list of offers.
    void OnDebit();

    METHODS(OnClose, OnQuickDebit, OnDebit)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
