// The making of a script, which trades grain and gold for the nation's figures.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class WordFormationController : public CourtDialog<WordFormationController> {
public:
    static constexpr std::string_view Template = "WordFormationController";

    // Opens the dialog with the policy's costs and gains.
    void Show() override;
    // Pays and gains, if the treasury has enough, and leads on to the policies.
    void OnGet() override;

    Ref<Text> tx_info, tx_foodValue, tx_goldValue, tx_timeValue;

    MORE_FIELDS(BaseDialogController, tx_info, tx_foodValue, tx_goldValue, tx_timeValue)
    METHODS(OnClose, OnGet)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
