/*
 * Polls the stored crowd tasks on a tick counter kept in Court() and sends off those whose time
 * has come.
 */
#include "empire/sim/LogicUrgentTaskController.h"

#include "empire/records/CourtState.h"
#include "empire/sim/LogicMobController.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicUrgentTaskController {

void Process() {
    constexpr int CheckTicks = 7;
    if (++Court().urgentCheckTick < CheckTicks) return;
    Court().urgentCheckTick = 0;
    for (const HallUrgentTask &task : HallUrgentTask::GetMobUrgentTasks()) {
        if (TimeHelper::GetTimeStamp10() < task.till_at) continue;
        // The default delay of 0 makes AddMob send the crowd at once.
        AddMob(task.num, task.reason, task.type);
        HallUrgentTask::Delete(task);
    }
}

void AddMob(int num, const std::string &reason, UrgentTaskType urgentTaskType, int delay_second) {
    constexpr int ShortDelay = 3;
    // A delay of 3 still sends at once; 4 is handed on with its delay.
    if (delay_second > ShortDelay) return LogicMobController::AddMob(num, reason, urgentTaskType, delay_second);
    LogicMobController::SendCrowd(num, reason, urgentTaskType, "难民潮");
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicUrgentTaskController
