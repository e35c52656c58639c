/*
 * Finds the office that the task list offers next and records which offices are filled. A row with
 * a negative status still waits, and among the waiting rows the lowest lv goes first. UpdateTask,
 * UpdateOfficerEnrollFinished and Reset change these two columns directly in the table. The
 * getters return copies of rows, so a change to one of them lasts only once Update has written it
 * back, as UpdateIdiomChallenge does.
 */
#include "empire/records/HallTaskOfficerAppoint.h"

#include <string>

#include "empire/Db.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallTaskOfficerAppoint);

namespace {

using Appoint = HallTaskOfficerAppoint;

// The query for the rows that meet a condition.
std::string Where(const std::string &condition) { return "SELECT * FROM HallTaskOfficerAppoint WHERE " + condition; }

}  // namespace

Appoint::Order Appoint::GetTaskForLv() { return Db().First<Appoint>(Where("status < 0 ORDER BY lv")); }

Appoint::Order Appoint::GetTask() {
    // The group is set on the returned copy alone; the table is not written.
    Order order = Db().First<Appoint>(Where("status < 0 ORDER BY task_officer_appoint_id"));
    if (order) order->group_type = TaskGroupType::Officer;
    return order;
}

Appoint::Order Appoint::GetTask(BlockOfficerType blockOfficer) {
    return Db().First<Appoint>(Where("officer_type = ?"), blockOfficer);
}

Appoint::Order Appoint::GetTask(TaskType type) { return Db().First<Appoint>(Where("task_type = ?"), type); }

Appoint::Order Appoint::GetTask(int task_id) {
    return Db().First<Appoint>(Where("task_officer_appoint_id = ?"), task_id);
}

Appoint::Orders Appoint::GetTasks() { return Db().All<Appoint>(); }

Appoint::Orders Appoint::GetTasks(TaskGroupType group) {
    return group == TaskGroupType::Officer ? GetTasks() : Orders{};
}

Appoint::Orders Appoint::GetTasks(BlockOfficerType officer) {
    return Db().List<Appoint>(Where("officer_type = ? AND status < 0"), officer);
}

Appoint::Orders Appoint::GetSeqTasks(BlockOfficerType officer) {
    // The condition on lv picks out the mark that UpdateTask leaves.
    return Db().List<Appoint>(Where("officer_type = ? AND status < 0 AND lv < 0"), officer);
}

void Appoint::UpdateTask(BlockOfficerType type) {
    // With lv at 1, 2 and 3, setting the third to -1 puts it ahead of the 1. Finishing the order
    // leaves this mark in place; Reset replaces it with the key.
    Db().Execute("UPDATE HallTaskOfficerAppoint SET lv = -1 WHERE officer_type = ?", type);
}

void Appoint::UpdateOfficerEnrollFinished(BlockOfficerType blockOfficer) {
    Db().Execute("UPDATE HallTaskOfficerAppoint SET status = ? WHERE officer_type = ?", Done, blockOfficer);
}

void Appoint::Update(const Appoint &officer) { Db().Update(officer); }

void Appoint::UpdateIdiomChallenge(int lv) {
    if (Order order = GetTask(TaskType::IdiomChallenge)) {
        order->SetChallengeLevel(lv);
        Update(*order);
    }
}

void Appoint::Reset() {
    Db().Execute("UPDATE HallTaskOfficerAppoint SET lv = task_officer_appoint_id, status = ?", Waiting);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
