// The bill: what is due, and what can help to pay it.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Lucky {

class PayRentAndTaxesView : public Component {
public:
    // Shows how things stand; when nothing can pay the rent, the dialog closes and the run is checked.
    void Display();
    // Shows the targets that are for sale.
    void ShowTargetInfo();
    // The pay button.
    void OnPay();
    // Leaves for the list of levels.
    void OnSelectLevels();

    Ref<Text> tx_payButtonValue;
    Ref<Object> tf_content, tf_contentProps, tf_contentStore, targetObj, storeObj, onPayObj, onSelectLevelsObj;
    Ref<Image> im_propIcon;

    FIELDS(tx_payButtonValue, tf_content, tf_contentProps, tf_contentStore, targetObj, storeObj, onPayObj,
           onSelectLevelsObj, im_propIcon)
    METHODS(OnPay, OnSelectLevels)

private:
    // Shows the items whose stored gold can be cashed in.
    void ShowStores();
    // Shows the item that buys another spin.
    void ShowRespinInfo();
};

}  // namespace Orvane::Game::Lumbrell::Lucky
