// Every memorial that the court can present, made on demand for scripts and tests, also those that play never sends.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "court/events/EventKind.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct StagedMemorial {
    std::string name;
    // Makes it from the books as they are now, signed by its presenter and not stored yet.
    std::function<std::optional<HallNote>()> make;
};

namespace StagedMemorials {

// An office's memorial for a duty, which may be its resignation.
std::optional<HallNote> OfDuty(BlockOfficerType office, OfficerTaskType duty);
// The memorial of a kind of event. A lender asks for the first due loan, or for one that he has made up.
std::optional<HallNote> OfEvent(const EventKind &kind);
// One for each kind of event and each template of an office, and all that concern the officers themselves.
std::vector<StagedMemorial> All();

}  // namespace StagedMemorials

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
