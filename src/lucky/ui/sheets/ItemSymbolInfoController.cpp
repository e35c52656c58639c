/*
 * Shows one prop and lets the player use it up. Show keeps the type in propType, which OnRemove
 * hands to Belongings; a refusal leaves the dialog open.
 */
#include "lucky/ui/sheets/ItemSymbolInfoController.h"

#include "lucky/board/Belongings.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemSymbolInfoController, "Lucky.ItemSymbolInfoController");

void ItemSymbolInfoController::Show(const PropInfo &prop, bool canRemove, const std::string &info) {
    // The qualified call opens the dialog right away, whereas this class's own Show() waits for
    // other dialogs.
    LuckyDialog::Show();
    propType = prop.propType;
    // Only types below SymbolStart, the items, get this background.
    itemBackgroundObj->SetActive(propType < PropType::SymbolStart);
    tx_title->text = prop.name;
    tx_continue_infos->text = info;
    symbol->Display(prop, ItemViewTextStyle::White);
    btnRemoveObj->SetActive(canRemove);
}

void ItemSymbolInfoController::OnRemove() {
    if (Belongings::UseItem(propType)) OnClose();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
