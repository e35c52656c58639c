// The table "ZurezaDeru": one row for each month in which the court was opened.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallHistory.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

ENUM(HoldCourtType, Empty = -1, GoToCourt = 1, CourtFinished = 2)

class ZurezaDeruRecord {
public:
    int64_t id = 0;
    int zurezaderu_id = 0, officer_num = 0;
    HoldCourtType court{};
    std::string note, name, info;
    int play_at = 0;
    // The month, by which it is found.
    int play_d = 0;
    int task = 0, tasked = 0, status = 0, created_at = 0, updated_at = 0;

    FIELDS(id, zurezaderu_id, officer_num, court, note, name, info, play_at, play_d, task, tasked, status, created_at,
           updated_at)
    KEY(zurezaderu_id)

    // Keeps this month's row in `Court().zurezaDeru`.
    static void Init();
    // This month's row, made when there is none.
    static ZurezaDeruRecord GetZurezaDeru();
    // Writes a line of the chronicle that names no month.
    static void Add(HistoryType type, const std::string &note, BlockOfficerType officer);
    // Deletes every row.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
