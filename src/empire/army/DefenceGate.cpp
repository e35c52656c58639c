/*
 * Loads gates as copies, lets the workshop calls change them, and writes each one back. Booking
 * runs over the gates with craftsmen and adds their work before the row is saved. `Activation` and
 * `GameOverReset` go straight to the table instead, so a copy loaded before them still holds the
 * old values.
 */
#include "empire/army/DefenceGate.h"

#include <algorithm>

#include "empire/Db.h"

namespace Orvane::Game::Lumbrell {

RECORD(DefenceGate);

namespace {

// Does the same to each gate and saves it.
void Each(std::vector<DefenceGate> &gates, void (Workshop::*change)()) {
    // Taken by reference, so the caller's gates change along with the table.
    for (DefenceGate &gate : gates) {
        (gate.*change)();
        DefenceGate::OnUpdate(gate);
    }
}

}  // namespace

std::vector<DefenceGate> DefenceGate::GetGates() {
    return Db().List<DefenceGate>("SELECT * FROM DefenceGate ORDER BY type");
}

std::vector<DefenceGate> DefenceGate::GetMfgGates() {
    return Db().List<DefenceGate>("SELECT * FROM DefenceGate WHERE worker_num > 0 ORDER BY type");
}

std::map<BlockPropType, DefenceGate> DefenceGate::Gates() {
    std::map<BlockPropType, DefenceGate> gates;
    for (const DefenceGate &gate : GetGates()) gates[gate.type] = gate;
    return gates;
}

std::optional<DefenceGate> DefenceGate::GetTask() {
    return Db().First<DefenceGate>("SELECT * FROM DefenceGate WHERE task_status <= 0 ORDER BY lv");
}

std::optional<DefenceGate> DefenceGate::GetGate() {
    return Db().First<DefenceGate>("SELECT * FROM DefenceGate WHERE def_status > 0 ORDER BY lv DESC");
}

std::optional<DefenceGate> DefenceGate::GetGate(BlockPropType type) {
    return Db().First<DefenceGate>("SELECT * FROM DefenceGate WHERE type = ?", type);
}

void DefenceGate::UpdateGate(DefenceGate &gate) {
    // A stock of 0 stays 0, and the row is written all the same.
    gate.num = std::max(gate.num - 1, 0);
    OnUpdate(gate);
}

void DefenceGate::OnUpdate(const DefenceGate &gate) { Db().Update(gate); }
void DefenceGate::OnUpdate(std::vector<DefenceGate> &gates) { Each(gates, &Workshop::MarkPaid); }

void DefenceGate::OnWorkerRunAway(std::vector<DefenceGate> &gates) {
    // The work has to be booked before the craftsmen go, because `OnUpdateWorking` skips a gate
    // whose `worker_num` is below 1.
    for (DefenceGate &gate : gates) OnUpdateWorking(gate);
    Each(gates, &Workshop::LoseWorkers);
}

void DefenceGate::OnUpdateWorking(DefenceGate &gate) {
    if (gate.worker_num < 1) return;
    gate.CountForTask(gate.Work(-1));
    OnUpdate(gate);
}

void DefenceGate::BookWorkshops() {
    for (DefenceGate &gate : GetMfgGates()) OnUpdateWorking(gate);
}

void DefenceGate::Activation(BlockPropType type) {
    Db().Execute("UPDATE DefenceGate SET status = 1, locked = -1, def_status = 1 WHERE type = ?", type);
}

void DefenceGate::GameOverReset() {
    // `gate_id` 1 stays open with status 1 and locked -1. `def_status` falls to -1 for it too, so
    // `GetGate()` finds nothing right after this.
    Db().Execute("UPDATE DefenceGate SET num = 0, task_status = -1, worker_num = 0, work_at = 0, workload = 0, "
                 "progress = 0, payed_m = -1, payed_at = -1, status = iif(gate_id = 1, 1, -1), def_status = -1, "
                 "locked = iif(gate_id = 1, -1, 1), task_finished = 0");
}

}  // namespace Orvane::Game::Lumbrell
