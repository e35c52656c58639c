// The catalogue of random events. Their texts keep their placeholders until a memorial is made of them.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/RecordTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallEvent {
public:
    int64_t id = 0;
    int event_id = 0;
    EventType event_type{};
    OfficerTaskType officer_task_type{};
    TaskType task_type{};
    IncomeType income_type{};
    RequireType require_type{};
    // The office whose absence causes it.
    BlockOfficerType officer_type_req{}, officer_type_opt{};
    int task_num = 0, seq = 0;
    // Only rows whose `day` is above 0 are found by their kind.
    int day = 0, date = 0;
    float rate = 0;
    // What is at stake.
    int popul = 0;
    float land = 0, gold = 0, food = 0;
    float civil = 0, pow = 0, biz = 0, hon = 0, st = 0, ap = 0;
    // The name of its kind, and the countries and the place that it names.
    std::string tags, countrys, place;
    // Its short name, a summary, the text and the closing plea.
    std::string name, info, note, idea;
    int play_at = 0, play_d = 0, status = 0;
    std::string opt1, opt2;
    OptionType opt1_type{}, opt2_type{};
    int created_at = 0, updated_at = 0;

    FIELDS(id, event_id, event_type, officer_task_type, task_type, income_type, require_type, officer_type_req,
           officer_type_opt, task_num, seq, day, date, rate, popul, land, tags, countrys, place, gold, food, name, info,
           note, idea, civil, pow, biz, hon, st, ap, play_at, play_d, status, opt1, opt2, opt1_type, opt2_type,
           created_at, updated_at)
    KEY(event_id)

    // The first row of a day.
    static std::optional<HallEvent> GetEvent(int day);
    // Every row.
    static std::vector<HallEvent> GetEvents();
    // The active rows of a kind.
    static std::vector<HallEvent> GetEvents(EventType eventType);
    // Stores an event as a new row.
    static void Add(HallEvent event);
    // Writes the row.
    static void Update(const HallEvent &event);
    // Deletes every row.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
