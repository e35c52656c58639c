// The details of a symbol on the board or of an owned item, which can be used up here.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"
#include "lucky/ui/cells/ItemViewSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemSymbolInfoController : public LuckyDialog<ItemSymbolInfoController> {
public:
    static constexpr std::string_view Template = "ItemSymbolInfoController";

    // Opens with a prop; `info` is a line in the place of the remove button.
    void Show(const PropInfo &prop, bool canRemove, const std::string &info = "");
    // Opens as it is, once no other dialog is open.
    void Show() override { WaittingForShow(); }
    // Uses the item up and closes, unless that is refused.
    void OnRemove();

    PropType propType{};
    Ref<ItemViewSymbol> symbol;
    Ref<Text> tx_title, tx_continue_infos;
    Ref<Object> itemBackgroundObj, btnRemoveObj;

    MORE_FIELDS(BaseLuckyDialogController, symbol, tx_title, tx_continue_infos, itemBackgroundObj, btnRemoveObj)
    METHODS(OnClose, OnRemove)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
