/*
 * Turns the craftsmen's time into finished pieces for the stock and for the court's order, and
 * keeps the crew's hiring, pay dates and departure. Work gives back the pieces it made, which a
 * caller can hand to CountForTask.
 */
#include "empire/army/Workshop.h"

#include <algorithm>

#include "engine/maths.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

int Workshop::Work(float seconds) {
    const int now = TimeHelper::GetTimeStamp10();
    // A crew that has no starting time yet has made nothing.
    if (seconds < 0) seconds = work_at > 0 ? float(std::max(now - work_at, 0)) : 0;
    // The clock moves on even when nothing can be made, so the same stretch of time is not booked
    // twice.
    work_at = now;
    if (work_amount <= 0) return 0;
    // Counted in seconds of one craftsman: from a workload of 0, 20 of them in 90 seconds do 1800,
    // which at a work_amount of 600 is a progress of 3, so three pieces.
    workload += seconds * float(worker_num);
    progress = workload / work_amount;
    if (progress < 1) return 0;
    const int pieces = ToInt(progress);
    num = ToInt(double(num) + pieces);
    num_tot = ToInt(double(num_tot) + pieces);
    workload = 0;
    progress = 0;
    return pieces;
}

void Workshop::CountForTask(int pieces) {
    if (pieces == 0) return;
    task_finished = ToInt(double(task_finished) + pieces);
    if (task_finished > task_num) task_status = 1;
}

void Workshop::Hire() {
    worker_num = FullCrew;
    work_at = TimeHelper::GetTimeStamp10();
    MarkPaid();
}

void Workshop::MarkPaid() {
    payed_m = TimeHelper::PlayMonth();
    payed_at = TimeHelper::GetTimeStamp10();
}

void Workshop::LoseWorkers() {
    payed_m = -1;
    payed_at = -1;
    worker_num = 0;
    workload = 0;
    progress = 0;
}

}  // namespace Orvane::Game::Lumbrell
