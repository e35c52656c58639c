// The court's counters, in one row.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallBigThing {
public:
    int64_t id = 0;
    int big_thing_id = 0;
    float owe_food = 0, owe_gold = 0;
    int owe_officer = 0, owe_num = 0;
    // Impeachments of the emperor since they were last cleared, and in the whole reign.
    int impeach = 0, impeached = 0;
    // Memorials that were ever put on the pile.
    int unread = 0;
    float def = 0, defs = 0;
    int play_at = 0, play_d = 0, status = 0, created_at = 0, updated_at = 0;

    FIELDS(id, big_thing_id, owe_food, owe_gold, owe_officer, owe_num, impeach, impeached, unread, def, defs, play_at,
           play_d, status, created_at, updated_at)
    KEY(big_thing_id)

    // The row, read at first need.
    static HallBigThing &Data();
    // Reads the row, and makes it when there is none.
    static HallBigThing GetData();
    // Writes a row, which becomes `Data`.
    static void Update(const HallBigThing &row = Data());
    // Counts an impeachment of the emperor.
    static void UpdateImpeachAdd();
    // Clears the recent impeachments.
    static void UpdateImpeachClean();
    // Counts a memorial that was put on the pile.
    static void UpdateUnreadAdd();
    // Clears the counters of a reign.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
