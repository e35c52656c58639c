#include "lucky/ui/sheets/PropsInfoExController.h"

#include "lucky/records/LuckyLevel.h"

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
    // A symbol that sits out can be deleted too, but the level's task does not count it.
    tx_hint->text = TableViewProp::Hint(LuckyLevel::AsksForRemovals() ? "；任务只算场上消除的" : "");
}

}  // namespace Orvane::Game::Lumbrell::Lucky
