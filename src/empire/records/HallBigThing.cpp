/*
 * Keeps the court's counters in one table row, with a copy in the court state. The counting
 * methods change that copy through Data and then call Update; without that call a change would
 * stay in memory.
 */
#include "empire/records/HallBigThing.h"

#include "empire/Db.h"
#include "empire/records/CourtState.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallBigThing);

HallBigThing &HallBigThing::Data() {
    if (!Court().bigThing) Court().bigThing = GetData();
    return *Court().bigThing;
}

HallBigThing HallBigThing::GetData() {
    if (const auto found = Db().First<HallBigThing>("SELECT * FROM HallBigThing")) return *found;
    HallBigThing row;
    Db().Insert(row);
    return row;
}

void HallBigThing::Update(const HallBigThing &row) {
    // By default the row is the cached copy itself. A row from elsewhere replaces the copy, so
    // that Data does not go on giving old figures.
    Db().Update(row);
    Court().bigThing = row;
}

void HallBigThing::UpdateImpeachAdd() {
    ++Data().impeach;
    ++Data().impeached;
    Update();
}

void HallBigThing::UpdateImpeachClean() {
    if (Data().impeach <= 0) return;
    Data().impeach = 0;
    Update();
}

void HallBigThing::UpdateUnreadAdd() {
    ++Data().unread;
    Update();
}

void HallBigThing::Reset() {
    HallBigThing &row = Data();
    row.play_at = row.play_d = row.status = -1;
    row.impeach = row.impeached = row.owe_officer = row.owe_num = 0;
    row.owe_food = row.owe_gold = 0;
    Update();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
