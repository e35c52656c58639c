// All owned items, for when their rows beside the board are full.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"
#include "lucky/ui/sheets/TableViewProp.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemsInfoController : public LuckyDialog<ItemsInfoController> {
public:
    static constexpr std::string_view Template = "ItemsInfoController";

    // Opens with the items.
    void Show() override;
    // Fills the list anew.
    void Display();

    Ref<TableViewProp> tableViewItems;
    Ref<Text> tx_hint;

    MORE_FIELDS(BaseLuckyDialogController, tableViewItems, tx_hint)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
