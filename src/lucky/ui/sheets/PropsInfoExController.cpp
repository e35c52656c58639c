#include "lucky/ui/sheets/PropsInfoExController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(PropsInfoExController, "Lucky.PropsInfoExController");

void PropsInfoExController::Show() {
    LuckyDialog::Show();
    Display();
}

void PropsInfoExController::ShowDelete() {
    LuckyDialog::Show();
    tableViewDeleteds->ShowDeleteds();
}

void PropsInfoExController::Display() {
    tableViewSymbols->ShowSymbols();
    tableViewItems->ShowItems();
    tableViewDeleteds->ShowDeleteds();
    tx_hint->text = TableViewProp::Hint();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
