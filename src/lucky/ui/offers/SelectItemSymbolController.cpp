/*
 * Opens the offer of a request and hands it to the view that fits its kind: Many goes to the small
 * cells, the other kinds to the large cards. The offer itself is kept by Offer, so a pick and the
 * end of the dialog are both reported there.
 */
#include "lucky/ui/offers/SelectItemSymbolController.h"

#include "lucky/ui/Sounds.h"
#include "lucky/ui/sheets/PropsInfoExController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(SelectItemSymbolController, "Lucky.SelectItemSymbolController");

void SelectItemSymbolController::Show(const PopDialogTypeEx &request) {
    const std::optional<Offer> offer = Offer::Open(request);
    if (!offer) return Destroy(object);
    Show();
    tx_title->text = offer->kind == Offer::Kind::Items ? "添加物品" : "添加符号";
    (offer->kind == Offer::Kind::Many ? selectManySymbolView : selectSymbolView)->Show(*offer);
}

void SelectItemSymbolController::Pick(PropType propType) {
    // A tap that comes when no dialog is open picks nothing.
    if (!Current()) return;
    Sounds::Play("lucky_pick");
    // The pick goes before the close, because OnClose ends the offer.
    Offer::Pick(propType);
    Close();
}

void SelectItemSymbolController::OnClose() {
    LuckyDialog::OnClose();
    Offer::Close();
}

void SelectItemSymbolController::OnMenu() { PropsInfoExController::Get()->Show(); }

}  // namespace Orvane::Game::Lumbrell::Lucky
