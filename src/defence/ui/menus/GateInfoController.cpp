/*
 * Lists the same gates in both tabs, as stock in tab 0 and as workshops in any other, each with
 * its own tip.
 */
#include "defence/ui/menus/GateInfoController.h"

#include "defence/ui/menus/ItemViewGateProduction.h"
#include "empire/army/DefenceGate.h"

namespace Orvane::Game::Lumbrell::GatesInfo {

COMPONENT_NAMED(GateInfoController, "Defence.GateInfoController");

void GateInfoController::List(int tab) {
    // Booking comes before the gates are read for either list.
    DefenceGate::BookWorkshops();
    if (tab == 0) {
        AddCells<ItemViewGate>("ItemViewWeapon", DefenceGate::GetGates());
        return ShowStockTip();
    }
    AddCells<ItemViewGateProduction>("ItemViewGateProduction", DefenceGate::GetGates());
    tip->text = "两条成语隔两格相望，缺口处便会立起城门。";
}

}  // namespace Orvane::Game::Lumbrell::GatesInfo
