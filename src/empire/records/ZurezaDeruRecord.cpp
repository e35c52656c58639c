/*
 * Finds or makes the row of the current play month, so that `Init` can put a copy of it into the
 * shared court state. It also writes lines to the chronicle, which is a table of its own.
 */
#include "empire/records/ZurezaDeruRecord.h"

#include "empire/Db.h"
#include "empire/records/CourtState.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD_NAMED(ZurezaDeruRecord, "ZurezaDeru");

void ZurezaDeruRecord::Init() { Court().zurezaDeru = GetZurezaDeru(); }

ZurezaDeruRecord ZurezaDeruRecord::GetZurezaDeru() {
    const int month = TimeHelper::PlayMonth();
    // The month is the key, so later calls in the same month find the row inserted below instead
    // of adding another.
    if (const auto found = Db().First<ZurezaDeruRecord>("SELECT * FROM ZurezaDeru WHERE play_d = ?", month))
        return *found;
    ZurezaDeruRecord row{.play_at = TimeHelper::GetTimeStamp10(), .play_d = month};
    Db().Insert(row);
    return row;
}

void ZurezaDeruRecord::Add(HistoryType type, const std::string &note, BlockOfficerType officer) {
    // Read once, so that both stamps of the line agree.
    const int now = TimeHelper::GetTimeStamp10();
    HallHistory line{.type = type,
                     .officer = officer,
                     .note = note,
                     .play_at = now,
                     .play_d = TimeHelper::PlayMonth(),
                     .created_at = now};
    Db().Insert(line);
}

// The copy in `Court().zurezaDeru` and the chronicle are left as they are.
void ZurezaDeruRecord::Reset() { Db().Execute("DELETE FROM ZurezaDeru"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
