/*
 * Looks up duties and counts their completions. The lookups share one query that leaves out hidden
 * rows and hand out copies, so a change lasts once Update has written it. Completions end in
 * Count, which writes the row; its callers differ in whether the nation gains and whether
 * `progress` moves.
 */
#include "empire/records/HallOfficerTask.h"

#include <string_view>

#include "data/player/EmpUser.h"
#include "empire/Db.h"
#include "engine/format.h"
#include "foundation/util/TimeHelper.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallOfficerTask);

namespace {

// Ends inside a WHERE clause, so its users add their conditions with AND.
constexpr std::string_view Visible = "SELECT * FROM HallOfficerTask WHERE display > 0 ";

// The first visible duty that meets a condition.
template <class... Values> std::optional<HallOfficerTask> First(std::string_view condition, const Values &...values) {
    // `status` is not asked, so finished duties are found too.
    return Db().First<HallOfficerTask>(Format("{0} AND {1} ORDER BY officer_task_id", Visible, condition), values...);
}

// Counts one completion, which may be the last, and saves the duty.
void Count(HallOfficerTask &task) {
    // With a target of 3 the third completion finishes the duty, with 0 the first; later ones
    // still raise the number.
    if (++task.finish_num >= task.target_num) task.status = 1;
    HallOfficerTask::Update(task);
}

}  // namespace

std::optional<HallOfficerTask> HallOfficerTask::GetTask(BlockOfficerType officer_type,
                                                        OfficerTaskType officerTaskType) {
    return First("officer_type = ? AND officer_task_type = ?", officer_type, officerTaskType);
}

std::optional<HallOfficerTask> HallOfficerTask::GetTask(OfficerTaskType officerTaskType) {
    return First("officer_task_type = ?", officerTaskType);
}

std::optional<HallOfficerTask> HallOfficerTask::GetTask(BlockOfficerType, const std::string &officer_task_id) {
    return First("officer_task_id = ?", Utils::ValueToInt(officer_task_id));
}

std::optional<HallOfficerTask> HallOfficerTask::GetTask(BlockOfficerType officer_type) {
    return First("officer_type = ?", officer_type);
}

std::vector<HallOfficerTask> HallOfficerTask::GetTasks(BlockOfficerType officer) {
    return Db().List<HallOfficerTask>(
        std::string(Visible) + "AND officer_type = ? AND status < 0 ORDER BY officer_task_id", officer);
}

std::vector<HallOfficerTask> HallOfficerTask::GetSeqTasks(BlockOfficerType officer) {
    return Db().List<HallOfficerTask>(
        std::string(Visible) + "AND officer_type = ? AND status < 0 AND seq < 0 ORDER BY officer_task_id DESC",
        officer);
}

std::vector<HallOfficerTask> HallOfficerTask::GetTasks() {
    return Db().List<HallOfficerTask>(std::string(Visible) + "ORDER BY officer_task_id");
}

void HallOfficerTask::UpdateTasks(HallOfficerTask &task) {
    EmpUser::PowerUpdate(task);
    Count(task);
}

void HallOfficerTask::UpdateTasks(BlockOfficerType officer, const std::string &key) {
    if (auto task = GetTask(officer, key)) UpdateTasks(*task);
}

void HallOfficerTask::_UpdateTasks(BlockOfficerType officer, OfficerTaskType type) {
    if (auto task = GetTask(officer, type)) Count(*task);
}

void HallOfficerTask::FinishedTask(HallOfficerTask &task) {
    // Looks one completion ahead, since Count raises the number afterwards and its write must
    // include `progress`: at 2 of 3, 2 + 1 reaches the target.
    if (task.finish_num + 1 >= task.target_num) task.progress = TaskProgressStatus::Finished;
    Count(task);
}

void HallOfficerTask::Update(const HallOfficerTask &task) { Db().Update(task); }

void HallOfficerTask::Add(HallOfficerTask &task) {
    // Replaces the caller's status, while `finish_num` is kept as given.
    task.status = -1;
    task.created_at = TimeHelper::GetTimeStamp10();
    task.play_d = TimeHelper::PlayMonth();
    Db().Insert(task);
}

void HallOfficerTask::Add(OfficerTaskType type, int) {
    // `target_num` stays 0, so the first counted completion finishes such a duty.
    HallOfficerTask task{.officer_task_type = type};
    Add(task);
}

void HallOfficerTask::Reset() {
    // Reaches hidden rows too. A duty that was read earlier keeps its old count and would write it
    // back through Update.
    Db().Execute("UPDATE HallOfficerTask SET finish_num = 0, status = -1, progress = ?", TaskProgressStatus::Start);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
