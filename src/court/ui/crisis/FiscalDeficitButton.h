// One way out of a deficit.
#pragma once

#include "data/modes/CourtOptions.h"
#include "data/modes/CourtTypes.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class FiscalDeficitButton : public Component {
public:
    // Shows an option.
    void LoadData(const FiscalDeficitData &option);
    // Carries its option out.
    void OnClick() { OnHandle(data.type); }
    // Carries an option out, and shows the dialog's figures anew.
    static void OnHandle(TaskType type);
    // Has the minister of grain raise the tax.
    void OnFoodTax();

    Ref<Text> tx_name, tx_info;
    FiscalDeficitData data;

    FIELDS(tx_name, tx_info)
    METHODS(OnClick, OnFoodTax)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
