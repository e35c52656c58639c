// What to do when a month costs more than it brings.
#pragma once

#include "court/ui/crisis/RemedyDialog.h"
#include "court/ui/kit/CourtDialog.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class EmpireFiscalDeficitController : public CourtDialog<EmpireFiscalDeficitController, RemedyDialog> {
public:
    static constexpr std::string_view Template = "EmpireFiscalDeficitController";

    Ref<Text> tx_info, tx_foodValue, tx_goldValue;

    MORE_FIELDS(RemedyDialog, tx_info, tx_foodValue, tx_goldValue)

protected:
    void ListOptions() override;
    // Writes the month's balance too.
    void Display() override;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
