// One way out of a deficit.
#pragma once

#include "court/ui/crisis/PricedOption.h"
#include "data/modes/CourtOptions.h"
#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class FiscalDeficitButton : public PricedOption {
public:
    // Shows an option.
    void LoadData(const FiscalDeficitData &option);
    // Carries its option out.
    void OnClick() { OnHandle(data.type); }
    // Carries an option out, and shows the dialog's figures anew.
    static void OnHandle(TaskType type);
    // Has the minister of grain raise the tax.
    void OnFoodTax();

    FiscalDeficitData data;

    METHODS(OnClick, OnFoodTax)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
