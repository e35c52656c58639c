// The officers' logs. Writing a line is also how mood, ability, health and loyalty change.
#pragma once

#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/OfficerTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallOfficerHistory {
public:
    int64_t id = 0;
    int officer_history_id = 0, place_index = 0;
    OfficerActionType type{};
    BlockOfficerType officer_type{};
    int task_id = 0, task_type = 0;
    float food = 0, gold = 0, graft_ratio = 0;
    std::string name, info, note;
    int status = 0, created_at = 0;

    FIELDS(id, officer_history_id, place_index, type, officer_type, task_id, task_type, food, gold, graft_ratio, name,
           info, note, status, created_at)
    KEY(officer_history_id)
    INDEXED(officer_type)

    // Logs a line and applies its changes. Without a message the kind draws both, for `noteNum` memorials; a kind that
    // has no line of its own then does nothing. `show` puts the line into the actor's bubble.
    static void Add(bool show, BlockOfficerType officer_type, OfficerActionType type, const std::string &message = "",
                    int noteNum = 1, float loyalty = 0, float able = 0, float hp = 0, float mood = 0);
    // An office's log, the newest line first.
    static std::vector<HallOfficerHistory> GetOfficers(BlockOfficerType type);
    // Deletes an office's log.
    static void Delete(BlockOfficerType officer_type);
    // Deletes every log.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
