// A notice, for any scene, that lenders are at the gates. No control opens it yet.
#pragma once

#include "court/ui/kit/CourtDialog.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class DueDebitController : public CourtDialog<DueDebitController> {
public:
    static constexpr std::string_view Template = "DueDebitController";

    // Goes to the court, or only closes when it is there.
    void OnCourt();
    // Has the commandant raise soldiers.
    void OnRecapture();

    METHODS(OnClose, OnCourt, OnRecapture)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
