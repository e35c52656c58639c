// Everything that the court keeps in memory beside its tables. A new empire gets a new one, so nothing of the last
// reign lingers.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallBigThing.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallTask.h"
#include "empire/records/ZurezaDeruRecord.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct CourtState {
    // A count of ticks at which any periodic check is due.
    static constexpr int Overdue = 100;

    // ---- Rows that were read
    // The one live record of each officer, in table order; read at first need.
    std::optional<std::vector<OfficerRef>> officers;
    std::map<TaskType, HallTask> cache;
    std::optional<HallBigThing> bigThing;
    std::optional<ZurezaDeruRecord> zurezaDeru;
    std::optional<int> currentCityId;

    // ---- Badges, as they were last counted
    int undoTaskNum = 0, minerTaskNum = 0, unreadNoteNum = 0, unreadMessageNum = 0, unreadDisasterNum = 0,
        defenceNum = 0;

    // ---- The simulation
    // What the land model last worked out; 0 before that.
    float workForce = 0, perSecondFoodYield = 0;
    // Ticks since the last look at hunger and at deferred crowds.
    int mobCheckTick = Overdue, urgentCheckTick = Overdue;
    // Stands before the next line about the people's feeling.
    std::string PPFReason;
    // Why the reign ends.
    std::string reason;
    // The reign has ended, so the chronicle takes only its verdicts.
    bool hasFallen = false;
    // The appeal for relief has been made.
    bool IsAdvance = false;
    // The memorial of the challenge that was last accepted; the results of challenge and mine empty it.
    std::string now_note;
};

// The state of the running empire.
CourtState &Court();
// Forgets it. Officer records that someone still holds are cut off from their rows.
void RenewCourt();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
