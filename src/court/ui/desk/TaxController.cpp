/*
 * Opens the tax panel in a dialog, on the tab whose index is the enum's value, and settles a
 * pending order before it closes.
 */
#include "court/ui/desk/TaxController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(TaxController, "ZurezaDeru.TaxController");

void TaxController::Show(TaxType taxType) {
    BaseDialogController::Show();
    itemViewTax->OnTab(int(taxType));
}

void TaxController::OnClose() {
    itemViewTax->OnProgressFinshed();
    CourtDialog::OnClose();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
