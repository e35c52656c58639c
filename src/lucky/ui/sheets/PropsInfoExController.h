// The list of the owned symbols and items, and of what was deleted. Remove tokens are spent here.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"
#include "lucky/ui/sheets/TableViewProp.h"

namespace Orvane::Game::Lumbrell::Lucky {

class PropsInfoExController : public LuckyDialog<PropsInfoExController> {
public:
    static constexpr std::string_view Template = "PropsInfoExController";

    // Opens with all three sections.
    void Show() override;
    // Opens with what was deleted alone.
    void ShowDelete();
    // Fills the three sections anew.
    void Display();

    Ref<TableViewProp> tableViewSymbols, tableViewItems, tableViewDeleteds;
    Ref<Text> tx_hint;

    MORE_FIELDS(BaseLuckyDialogController, tableViewSymbols, tableViewItems, tableViewDeleteds, tx_hint)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
