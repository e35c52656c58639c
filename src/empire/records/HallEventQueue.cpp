/*
 * Keeps timed events in a table and hands them out by due time. Add stores a row with its
 * `till_at`, and GetEmpEventQueuesLimit1 compares that with a moment counted by the same Ticks.
 * Reading does not take a row out, so a caller that has handled an event has to delete it or move
 * its time, or it comes back.
 */
#include "empire/records/HallEventQueue.h"

#include "empire/Db.h"
#include "engine/time.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallEventQueue);

int64_t HallEventQueue::Ticks(double secondsFromNow) {
    // The base is added as an integer because doubles of this size lie 128 ticks apart. One second
    // after 1970, an event 1.5 seconds ahead gets this base plus 25,000,000.
    constexpr int64_t TicksOf1970 = 621'355'968'000'000'000;
    return TicksOf1970 + int64_t((WallClock::Now() + secondsFromNow) * TimeHelper::TicksPerSecond);
}

std::vector<HallEventQueue> HallEventQueue::GetEmpEventQueuesLimit1(int64_t ticks) {
    // A row due at exactly this moment counts, and of rows with equal times the lower key goes
    // first.
    return Db().List<HallEventQueue>(
        "SELECT * FROM HallEventQueue WHERE till_at <= ? ORDER BY till_at, event_queue_id LIMIT 1", ticks);
}

std::vector<HallEventQueue> HallEventQueue::GetEmpEventQueues() { return Db().All<HallEventQueue>(); }

std::optional<HallEventQueue> HallEventQueue::GetEmpEventQueuet(int day) {
    return Db().First<HallEventQueue>("SELECT * FROM HallEventQueue WHERE day = ?", day);
}

std::vector<HallEventQueue> HallEventQueue::GetEvents(EventType eventType) {
    return Db().List<HallEventQueue>("SELECT * FROM HallEventQueue WHERE day > 0 AND event_type = ?", eventType);
}

// The caller sets `till_at`; left at 0 it lies before any present moment, so the event is due at
// once.
void HallEventQueue::Add(HallEventQueue row) {
    row.status = -1;
    row.created_at = TimeHelper::GetTimeStamp10();
    row.play_d = TimeHelper::PlayMonth();
    Db().Insert(row);
}

void HallEventQueue::Add(EventType eventType) { Add({.event_type = eventType, .till_at = Ticks()}); }

void HallEventQueue::Update(const HallEventQueue &row) { Db().Update(row); }

void HallEventQueue::Delete(const HallEventQueue &row) { Db().Delete(row); }

void HallEventQueue::Delete(EventType eventType) {
    Db().Execute("DELETE FROM HallEventQueue WHERE event_type = ?", eventType);
}

void HallEventQueue::Reset() { Db().Execute("DELETE FROM HallEventQueue"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
