/*
 * Backs a workshop cell with the gate row of its subType, fetched anew by each method; value()
 * requires that the gate exists.
 */
#include "defence/ui/menus/ItemViewGateProduction.h"

#include <algorithm>

#include "empire/army/DefenceGate.h"
#include "empire/sim/TaskPolicyHelper.h"

namespace Orvane::Game::Lumbrell::GatesInfo {

COMPONENT_NAMED(ItemViewGateProduction, "Defence.ItemViewGateProduction");

Workshop ItemViewGateProduction::Read() const { return DefenceGate::GetGate(subType).value(); }

void ItemViewGateProduction::Work(int dismissed) {
    DefenceGate gate = DefenceGate::GetGate(subType).value();
    DefenceGate::OnUpdateWorking(gate);
    if (dismissed == 0) return;
    // With 1 dismissed, a crew of 5 becomes 4 and a crew of 0 stays 0.
    gate.worker_num = std::max(gate.worker_num - dismissed, 0);
    DefenceGate::OnUpdate(gate);
}

bool ItemViewGateProduction::Hire() {
    DefenceGate gate = DefenceGate::GetGate(subType).value();
    ZurezaDeru::TaskPolicyHelper::BuyGateWork(gate, false);
    // The outcome is judged from the row read again after buying: only a full crew counts as
    // hired.
    return Read().worker_num >= Workshop::FullCrew;
}

}  // namespace Orvane::Game::Lumbrell::GatesInfo
