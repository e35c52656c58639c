// Events that are due at a moment of the wall clock, also when the game was closed meanwhile.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/RecordTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallEventQueue {
public:
    int64_t id = 0;
    int event_queue_id = 0;
    EventType event_type{};
    OfficerTaskType officer_task_type{};
    TaskType task_type{};
    IncomeType income{};
    RequireType require_type{};
    BlockOfficerType officer_type_req{}, officer_type_opt{};
    // When it is due, as `Ticks` counts.
    int64_t till_at = 0;
    int city_id = 0, day = 0, date = 0, popul = 0;
    float land = 0, gold = 0, food = 0;
    std::string tags, countrys, place, name, info, note, idea;
    float civil = 0, pow = 0, biz = 0, hon = 0, st = 0, ap = 0;
    int play_at = 0, play_d = 0, status = 0, created_at = 0, updated_at = 0;

    FIELDS(id, event_queue_id, event_type, officer_task_type, task_type, income, require_type, officer_type_req,
           officer_type_opt, till_at, city_id, day, date, popul, land, tags, countrys, place, gold, food, name, info,
           note, idea, civil, pow, biz, hon, st, ap, play_at, play_d, status, created_at, updated_at)
    KEY(event_queue_id)

    // The moment so many seconds from now, in ticks of 100 ns since the year 1.
    static int64_t Ticks(double secondsFromNow = 0);
    // The earliest row that is due at a moment, as a list of one or none.
    static std::vector<HallEventQueue> GetEmpEventQueuesLimit1(int64_t ticks);
    // Every row.
    static std::vector<HallEventQueue> GetEmpEventQueues();
    // The first row of a day.
    static std::optional<HallEventQueue> GetEmpEventQueuet(int day);
    // The rows of a kind that have a day.
    static std::vector<HallEventQueue> GetEvents(EventType eventType);
    // Queues a row.
    static void Add(HallEventQueue row);
    // Queues an event that is due at once.
    static void Add(EventType eventType);
    // Writes the row.
    static void Update(const HallEventQueue &row);
    // Deletes the row.
    static void Delete(const HallEventQueue &row);
    // Deletes the rows of a kind, due or not.
    static void Delete(EventType eventType);
    // Deletes every row.
    static void Reset();
};

using HallEmpEventQueueHelper = HallEventQueue;

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
