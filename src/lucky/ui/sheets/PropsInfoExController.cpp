#include "lucky/ui/sheets/PropsInfoExController.h"

#include "engine/format.h"
#include "lucky/records/LuckyUser.h"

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
    tx_hint->text =
        LuckyUser::Remove() > 0 ? Format("点红叉删去一个，还能删{0}次", LuckyUser::Remove()) : "点一下，看它的规则";
}

}  // namespace Orvane::Game::Lumbrell::Lucky
