// What sets one office apart from the others: its duties, each a short list of steps, and its ways of choosing one.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <utility>
#include <vector>

#include "court/events/Answering.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/RecordTypes.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class Office;

// An answer while its steps run.
struct Reply {
    Office &office;
    HallNote &note;
    OptionType option;
    Answered callback;
    // A step has found the funds short: no further step runs, and the dialog stays open.
    bool isStopped = false;

    // Ends the dialog, once.
    void Close() { CallIfThere(std::exchange(callback, {}), true); }
};

using Step = std::function<void(Reply &)>;
using Steps = std::vector<Step>;

// Writes a refusal into the officer's log.
void LogRefused(Reply &reply);

// What the answers to a duty do.
struct Duty {
    Steps accepted;
    Steps refused = {LogRefused};
    // Buttons that neither accept nor refuse.
    std::map<OptionType, Steps> choices;
};

struct OfficeRules {
    std::map<OfficerTaskType, Duty> duties;
    // The answers to a memorial that is none of them.
    Duty unknown = {{}, {}};
    // What every answer begins with.
    Steps first;
    // The memorial stays unread when the funds are short.
    bool readsLast = false;
    // A memorial shows the gains of its duty's row instead of its own.
    bool showsDutyGains = false;

    // Each of these may be missing.
    // Finishes a template when the catalogue is built.
    void (*complete)(HallNote &) = nullptr;
    // A duty that comes before those of the table.
    std::optional<HallOfficerTask> (*urgentDuty)(Office &) = nullptr;
    // Whether a duty may be drawn now.
    bool (*isOffered)(const HallOfficerTask &) = nullptr;
    // Chooses the memorial, where that is not always the one of a duty.
    std::optional<HallNote> (*present)(Office &) = nullptr;
};

// The rules of the twelve, each in the file of its office.
OfficeRules ChancellorRules();
OfficeRules CommandantRules();
OfficeRules CensorRules();
OfficeRules RitesRules();
OfficeRules GuardChiefRules();
OfficeRules GuardRules();
OfficeRules StablesRules();
OfficeRules JusticeRules();
OfficeRules ClanRules();
OfficeRules PrivyPurseRules();
OfficeRules GuestsRules();
OfficeRules GrainRules();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
