// Reports of disasters that wait for the emperor's relief.
#pragma once

#include <optional>
#include <string>

#include "empire/records/HallNote.h"
#include "empire/records/RecordTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallDisaster {
public:
    int64_t id = 0;
    int disaster_id = 0;
    NoteType note_type{};
    EventType event_type{};
    int day = 0;
    // What was lost, or is asked for.
    float land = 0, gold = 0, food = 0;
    int popul = 0, book = 0, arrow = 0, treasure = 0, girl = 0;
    float civil = 0, pow = 0, biz = 0, hon = 0, st = 0, ap = 0;
    std::string name, title, note, info;
    int play_at = 0, play_d = 0;
    // -1 while it waits.
    int status = 0;
    int created_at = 0, updated_at = 0, readed_at = 0;

    FIELDS(id, disaster_id, note_type, event_type, day, land, popul, gold, food, book, arrow, treasure, girl, civil,
           pow, biz, hon, st, ap, name, title, note, info, play_at, play_d, status, created_at, updated_at, readed_at)
    KEY(disaster_id)

    // Files a waiting report.
    static void Add(HallDisaster disaster);
    // Files a text that waits for nothing.
    static void Add(EventType eventType, const std::string &note);
    // Files the appeal for the standard relief, unless `Court().IsAdvance` says that it was made.
    static void AdvanceDisaster();
    // Counts the waiting reports.
    static int GetUnreadNum();
    // The cached result of the last GetUnreadNum.
    static int UnreadNum();
    // The oldest waiting report.
    static std::optional<HallDisaster> GetDisaster();
    // Marks a memorial as answered.
    static void Readed(HallNote &note) { HallNote::Readed(note); }
    // Deletes a report that was decided.
    static void Delete(const HallDisaster &disaster);
    // Deletes every report.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
