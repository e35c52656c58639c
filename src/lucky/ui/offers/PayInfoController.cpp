/*
 * Joins the bill and the purchase list in one dialog. Opening draws the bill, a purchase redraws
 * the targets in both views, and closing the dialog also closes Bill.
 */
#include "lucky/ui/offers/PayInfoController.h"

#include "lucky/board/Bill.h"
#include "lucky/ui/sheets/PropsInfoExController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(PayInfoController, "Lucky.PayInfoController");

void PayInfoController::Show() {
    // The dialog has to open first, because Display closes it again when the bill is lost.
    LuckyDialog::Show();
    payRentAndTaxesView->Display();
}

void PayInfoController::OnClose() {
    LuckyDialog::OnClose();
    Bill::Close();
}

void PayInfoController::OnMenu() { PropsInfoExController::Get()->Show(); }

void PayInfoController::OnRefreshTaxesView() {
    payRentAndTaxesView->ShowTargetInfo();
    buyPropView->OnRefreshPropTypeInfos();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
