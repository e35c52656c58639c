// The order in which the task list proposes to fill the twelve offices: the lowest waiting `lv` first.
#pragma once

#include <optional>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/BaseTask.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallTaskOfficerAppoint : public BaseTask {
public:
    using Order = std::optional<HallTaskOfficerAppoint>;
    using Orders = std::vector<HallTaskOfficerAppoint>;

    int task_officer_appoint_id = 0;
    BlockOfficerType officer_type{};

    MORE_FIELDS(BaseTask, task_officer_appoint_id, officer_type)
    KEY(task_officer_appoint_id)

    // The order to propose next.
    static Order GetTaskForLv();
    // The first waiting order by key.
    static Order GetTask();
    // The order of an office.
    static Order GetTask(BlockOfficerType blockOfficer);
    // Alias of GetTask.
    static Order GetTaskByOfficer(BlockOfficerType officer_type) { return GetTask(officer_type); }
    // The first order of a kind of task.
    static Order GetTask(TaskType type);
    // Alias of GetTask.
    static Order GetTaskByType(TaskType type) { return GetTask(type); }
    // The order with a key.
    static Order GetTask(int task_id);
    // Every order.
    static Orders GetTasks();
    // The orders of a group; all are in the officers'.
    static Orders GetTasks(TaskGroupType group);
    // The waiting orders of an office.
    static Orders GetTasks(BlockOfficerType officer);
    // Those of them that were moved to the front.
    static Orders GetSeqTasks(BlockOfficerType officer);

    // Moves an office's order to the front.
    static void UpdateTask(BlockOfficerType type);
    // Marks an office's order as done.
    static void UpdateOfficerEnrollFinished(BlockOfficerType blockOfficer);
    // Writes the row.
    static void Update(const HallTaskOfficerAppoint &officer);
    // Sets level and reward of an idiom challenge among the orders, if there is one.
    static void UpdateIdiomChallenge(int lv);
    // Lets every order wait again, in the first sequence.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
