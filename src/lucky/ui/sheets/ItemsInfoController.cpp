/*
 * Lists the owned items in a dialog; each opening fills the list again, since Show ends in
 * Display, and an empty list gets its own hint.
 */
#include "lucky/ui/sheets/ItemsInfoController.h"

#include "lucky/board/ItemController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemsInfoController, "Lucky.ItemsInfoController");

void ItemsInfoController::Show() {
    LuckyDialog::Show();
    Display();
}

void ItemsInfoController::Display() {
    tableViewItems->ShowItems();
    tx_hint->text = ItemController::BlockItems().empty() ? "眼下一件物品也没有" : TableViewProp::Hint();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
