// The state of the nation: land, taxes, army, the month's balance and the six powers.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/EmpResourceInfoController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class NationalInfoView : public ReserveView {
public:
    // Shows the figures as they are now.
    void Show();
    // Shows the figures, and returns the panel's height.
    float Open() override;
    // Lets a gain rise beside an element.
    static void AddValueAnime(const Ref<Object> &parent, float value);

    Ref<Text> tx_land, tx_popul, tx_citys, tx_foodTaxValue, tx_goldTaxValue, tx_goldTaxNote, tx_ArmyNumValue,
        tx_ArmyGoldValue, tx_ArmyFoodValue, tx_IncomeAndExpenses_gold, tx_IncomeAndExpenses_food;
    Ref<Object> tx_foodTaxValueObj, tx_goldTaxValueObj;

    MORE_FIELDS(BaseItemView, tx_land, tx_popul, tx_citys, tx_foodTaxValue, tx_goldTaxValue, tx_goldTaxNote,
                tx_ArmyNumValue, tx_ArmyGoldValue, tx_ArmyFoodValue, tx_IncomeAndExpenses_gold,
                tx_IncomeAndExpenses_food, tx_foodTaxValueObj, tx_goldTaxValueObj)

private:
    // Shows the size of the army and what it costs.
    void ShowArmy();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
