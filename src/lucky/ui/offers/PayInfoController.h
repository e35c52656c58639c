// The dialog of the rent.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"
#include "lucky/ui/offers/BuyPropView.h"
#include "lucky/ui/offers/PayRentAndTaxesView.h"

namespace Orvane::Game::Lumbrell::Lucky {

class PayInfoController : public LuckyDialog<PayInfoController> {
public:
    static constexpr std::string_view Template = "PayInfoController";

    // Opens with the bill.
    void Show() override;
    // Closes, and lets the next spin come.
    void OnClose() override;
    // Opens the list of what is owned above it.
    void OnMenu();
    // Shows the task with its targets.
    void OnShowBuyPropView() { buyPropView->Show(); }
    // Shows the targets anew after a purchase.
    void OnRefreshTaxesView();

    Ref<PayRentAndTaxesView> payRentAndTaxesView;
    Ref<BuyPropView> buyPropView;

    MORE_FIELDS(BaseLuckyDialogController, payRentAndTaxesView, buyPropView)
    METHODS(OnClose, OnMenu, OnShowBuyPropView)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
