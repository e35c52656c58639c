#include "lucky/ui/sheets/ItemsInfoController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemsInfoController, "Lucky.ItemsInfoController");

void ItemsInfoController::Show() {
    LuckyDialog::Show();
    Display();
}

void ItemsInfoController::Display() {
    tableViewItems->ShowItems();
    tx_hint->text = TableViewProp::Hint();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
