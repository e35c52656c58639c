/*
 * Reads and writes the task board, with a cache in Court() that holds one row for each kind.
 * Several getters for a single row fill it, the lists do not. GetTask by kind answers from it
 * first, so a write has to go through Update, which keeps table and cache in step, or drop the
 * entries as Reset does.
 */
#include "empire/records/HallTask.h"

#include "empire/Db.h"
#include "empire/records/CourtState.h"
#include "empire/records/HallOfficer.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallTask);

namespace {

// Keeps a row that was found for later readers of its kind.
std::optional<HallTask> Cached(std::optional<HallTask> task) {
    // Replaces an older copy of the kind; a search without a result leaves the cache alone.
    if (task) Court().cache[task->task_type] = *task;
    return task;
}

// The first row of a group.
std::optional<HallTask> FirstOf(TaskGroupType group) {
    return Cached(Db().First<HallTask>("SELECT * FROM HallTask WHERE gr = ? ORDER BY task_id", group));
}

}  // namespace

int HallTask::GetUndoNum() {
    // Rows that change later do not alter the stored number until this runs again.
    return Court().undoTaskNum = int(Db().Int("SELECT count(*) FROM HallTask WHERE open > 0 AND status < 0"));
}

int HallTask::UndoTaskNum() { return Court().undoTaskNum; }

int HallTask::GetMaxSeq() { return int(Db().Int("SELECT max(seq) FROM HallTask")); }

std::optional<HallTask> HallTask::GetTask(TaskType type) {
    // On a miss the row is queried but not added to the cache.
    if (const auto found = Court().cache.find(type); found != Court().cache.end()) return found->second;
    return Db().First<HallTask>("SELECT * FROM HallTask WHERE task_type = ?", type);
}

std::optional<HallTask> HallTask::GetTaskByTaskType(TaskType type) {
    // Without this, GetTask would return the old copy instead of reading the table.
    Court().cache.erase(type);
    return Cached(GetTask(type));
}

std::optional<HallTask> HallTask::GetTask(const std::string &task_key) {
    return Db().First<HallTask>("SELECT * FROM HallTask WHERE task_key = ?", task_key);
}

std::optional<HallTask> HallTask::GetTask(int task_id) {
    return Cached(Db().First<HallTask>("SELECT * FROM HallTask WHERE task_id = ?", task_id));
}

std::optional<HallTask> HallTask::GetOfficerTask() { return FirstOf(TaskGroupType::Officer); }

std::optional<HallTask> HallTask::GetPolicyTask() { return FirstOf(TaskGroupType::Policy); }

std::optional<HallTask> HallTask::GetTaskByOfficer(BlockOfficerType officer_type) {
    return Cached(Db().First<HallTask>("SELECT * FROM HallTask WHERE officer_type_req = ?", officer_type));
}

std::vector<HallTask> HallTask::GetTasks() {
    return Db().List<HallTask>("SELECT * FROM HallTask WHERE open > 0 ORDER BY task_id");
}

std::vector<HallTask> HallTask::GetTasksSeq() {
    // A `status` of -1 sorts before 1, so rows with status and `seq` of -1/2, 1/9 and -1/5 come
    // out with `seq` 5, 2, 9.
    return Db().List<HallTask>("SELECT * FROM HallTask WHERE open > 0 ORDER BY status, seq DESC, task_id");
}

std::vector<HallTask> HallTask::GetTasks(TaskGroupType group) {
    return Db().List<HallTask>("SELECT * FROM HallTask WHERE open > 0 AND gr = ? ORDER BY task_id", group);
}

std::vector<HallTask> HallTask::GetTasks(BlockOfficerType officer) {
    // `open` is not asked, so rows that are not listed can come too.
    return Db().List<HallTask>("SELECT * FROM HallTask WHERE officer_type_req = ? AND status < 0 ORDER BY task_id",
                               officer);
}

std::vector<HallTask> HallTask::GetSeqTasks(BlockOfficerType officer) {
    return Db().List<HallTask>(
        "SELECT * FROM HallTask WHERE officer_type_req = ? AND seq < 0 AND status < 0 ORDER BY task_id DESC", officer);
}

void HallTask::Update(const HallTask &task) {
    Db().Update(task);
    // Refreshes an existing entry but makes no new one.
    if (Court().cache.contains(task.task_type)) Cached(task);
}

void HallTask::UpdateIdiomChallenge(int lv) {
    auto task = GetTask(TaskType::IdiomChallenge);
    if (!task) return;
    // Changes a copy, even of a cached row; Update carries the level to both places.
    task->SetChallengeLevel(lv);
    Update(*task);
}

void HallTask::Advancement(const HallOfficer &officer) { HallOfficer::Update(officer); }

void HallTask::Reset() {
    Db().Execute("UPDATE HallTask SET open = -1, status = -1, num = 0, finish_num = 0");
    // The SQL went past the cache, whose copies would still show the old `open` and `status`.
    Court().cache.clear();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
