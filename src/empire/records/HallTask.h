// The task board: one row for each kind of task, which `TaskHelper` opens and closes.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/BaseTask.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallOfficer;

class HallTask : public BaseTask {
public:
    int task_id = 0;
    // 1 while it is listed, else -1.
    int open = -1;
    // The highest comes first among rows of one status.
    int seq = 0;
    // The order to the miners that the row stands for.
    std::string task_key;
    int tigger_num = 0, report_num = 0, target_num = 0, finish_num = 0;

    MORE_FIELDS(BaseTask, task_id, open, seq, task_key, tigger_num, report_num, target_num, finish_num)
    KEY(task_id)

    // Counts the badge.
    static void Init() { GetUndoNum(); }
    // Counts the listed rows that wait for the player.
    static int GetUndoNum();
    // The cached result of the last GetUndoNum.
    static int UndoTaskNum();
    // The largest `seq`, closed rows included.
    static int GetMaxSeq();

    // The row of a kind, without a query when it is cached.
    static std::optional<HallTask> GetTask(TaskType type);
    // Reads the row of a kind and caches it.
    static std::optional<HallTask> GetTaskByTaskType(TaskType type);
    // The row that stands for an order.
    static std::optional<HallTask> GetTask(const std::string &task_key);
    // The row with a key.
    static std::optional<HallTask> GetTask(int task_id);
    // The first row of the officers' group.
    static std::optional<HallTask> GetOfficerTask();
    // The first row of the policies' group.
    static std::optional<HallTask> GetPolicyTask();
    // The first row for which an office is responsible.
    static std::optional<HallTask> GetTaskByOfficer(BlockOfficerType officer_type);

    // The listed rows by key.
    static std::vector<HallTask> GetTasks();
    // The listed rows as the task list shows them: waiting ones first, the latest on top.
    static std::vector<HallTask> GetTasksSeq();
    // The listed rows of a group.
    static std::vector<HallTask> GetTasks(TaskGroupType group);
    // The waiting rows of an office.
    static std::vector<HallTask> GetTasks(BlockOfficerType officer);
    // Those of them that have no place in the order, the last first.
    static std::vector<HallTask> GetSeqTasks(BlockOfficerType officer);

    // Writes the row, and its copy in the cache.
    static void Update(const HallTask &task);
    // Sets the level and the pass reward of the idiom challenge.
    static void UpdateIdiomChallenge(int lv);
    // Writes an officer's raised figures.
    static void Advancement(const HallOfficer &officer);
    // Closes every row.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
