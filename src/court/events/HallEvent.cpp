/*
 * Reads and writes the event rows in the database, with lookups by day or by type.
 */
#include "court/events/HallEvent.h"

#include "empire/Db.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallEvent);

std::optional<HallEvent> HallEvent::GetEvent(int day) {
    return Db().First<HallEvent>("SELECT * FROM HallEvent WHERE day = ?", day);
}

std::vector<HallEvent> HallEvent::GetEvents() { return Db().All<HallEvent>(); }

std::vector<HallEvent> HallEvent::GetEvents(EventType eventType) {
    return Db().List<HallEvent>("SELECT * FROM HallEvent WHERE day > 0 AND event_type = ?", eventType);
}

void HallEvent::Add(HallEvent event) {
    // The event was passed by value, so these stamps go into the stored row and the caller's
    // object keeps its own. A status set by the caller is replaced as well.
    event.created_at = TimeHelper::GetTimeStamp10();
    event.play_d = TimeHelper::PlayMonth();
    event.status = -1;
    Db().Insert(event);
}

void HallEvent::Update(const HallEvent &event) { Db().Update(event); }

void HallEvent::Reset() { Db().Execute("DELETE FROM HallEvent"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
