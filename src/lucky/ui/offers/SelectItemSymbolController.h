// The dialog in which the player picks a symbol, a weapon or an item.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"
#include "lucky/ui/offers/BaseOfferView.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SelectItemSymbolController : public LuckyDialog<SelectItemSymbolController> {
public:
    static constexpr std::string_view Template = "SelectItemSymbolController";

    // Draws and shows the offer of a request; when none is due, the dialog goes without having paused anything.
    void Show(const PopDialogTypeEx &request);
    // Gives the player a choice of the open offer, and closes that.
    static void Pick(PropType propType);
    // Ends the offer.
    void OnClose() override;
    // Opens the list of what is owned above it.
    void OnMenu();

    Ref<Text> tx_title;
    Ref<BaseOfferView> selectSymbolView, selectManySymbolView;

    MORE_FIELDS(BaseLuckyDialogController, tx_title, selectSymbolView, selectManySymbolView)
    METHODS(OnClose, OnMenu)

private:
    using BaseLuckyDialogController::Show;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
