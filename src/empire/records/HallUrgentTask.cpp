/*
 * Stores events that are to happen after a delay and hands them out to callers. Add stamps a row
 * with its start and due time, the getters for lists return rows whose status is above -1, and the
 * row leaves the table through one of the deletes. Nothing here compares the due time with the
 * clock; that is up to whoever reads the rows.
 */
#include "empire/records/HallUrgentTask.h"

#include "data/player/EmpUser.h"
#include "empire/Db.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallUrgentTask);

void HallUrgentTask::Add(UrgentTaskType urgentTaskType, int num, const std::string &reason, int delay_sec,
                         const std::string &keys) {
    // The default status of 0 makes the new row live from the moment it is inserted.
    HallUrgentTask row;
    row.keys = keys;
    row.type = urgentTaskType;
    row.num = num;
    row.reason = reason;
    row.play_at = TimeHelper::GetTimeStamp10();
    row.sec = delay_sec;
    // A start at 1000 with a delay of 60 is due at 1060.
    row.till_at = row.play_at + delay_sec;
    row.day = EmpUser::Day();
    row.month = EmpUser::Month();
    Db().Insert(row);
}

std::vector<HallUrgentTask> HallUrgentTask::GetMobUrgentTasks() {
    return Db().List<HallUrgentTask>("SELECT * FROM HallUrgentTask WHERE status > -1 AND type IN (?, ?)",
                                     UrgentTaskType::MobHunger, UrgentTaskType::MobMurder);
}

std::vector<HallUrgentTask> HallUrgentTask::GetUrgentTasks() {
    return Db().List<HallUrgentTask>("SELECT * FROM HallUrgentTask WHERE status > -1");
}

std::optional<HallUrgentTask> HallUrgentTask::Get(BlockPropType type) {
    // Does not check the status, unlike the two lists above.
    return Db().First<HallUrgentTask>("SELECT * FROM HallUrgentTask WHERE prop_type = ?", type);
}

void HallUrgentTask::DeleteProcressed(UrgentTaskType type) {
    // While the famine lasts the call does nothing, and the rows stay queued.
    if (LogicAgroProductivityController::IsFamineOver())
        Db().Execute("DELETE FROM HallUrgentTask WHERE type = ?", type);
}

void HallUrgentTask::Delete(const HallUrgentTask &row) { Db().Delete(row); }

void HallUrgentTask::Delete(const std::string &keys) {
    // Compares the whole string, so one call removes every row that was queued with the same keys.
    Db().Execute("DELETE FROM HallUrgentTask WHERE keys = ?", keys);
}

void HallUrgentTask::Update(const HallUrgentTask &row) { Db().Update(row); }

void HallUrgentTask::Reset() { Db().Execute("DELETE FROM HallUrgentTask"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
