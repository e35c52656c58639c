// The nation's six powers, with its grain and its taxes.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class NationalPowerInfoController : public CourtDialog<NationalPowerInfoController> {
public:
    static constexpr std::string_view Template = "NationalPowerInfoController";

    // Opens it with the figures as they are now.
    void Show() override;
    // Only opens it.
    void ShowDoger() { BaseDialogController::Show(); }

    Ref<Text> tx_area, tx_popul, tx_populgr, tx_civil, tx_hon, tx_def, tx_exp, tx_atk, tx_prod, tx_foodStore,
        tx_foodProdValue, tx_foodTaxValue, tx_goldTaxValue, tx_goldTaxNote, tx_hunger;

    MORE_FIELDS(BaseDialogController, tx_area, tx_popul, tx_populgr, tx_civil, tx_hon, tx_def, tx_exp, tx_atk, tx_prod,
                tx_foodStore, tx_foodProdValue, tx_foodTaxValue, tx_goldTaxValue, tx_goldTaxNote, tx_hunger)

private:
    // Writes the six powers.
    void ShowPowers();
    // Writes store, harvest and taxes.
    void ShowGrain();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
