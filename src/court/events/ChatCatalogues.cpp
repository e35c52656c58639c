/*
 * Rebuilds the officers' lists of lines about work and pay, and picks the line that an officer or
 * a bodyguard says.
 */
#include "court/events/ChatCatalogues.h"

#include "empire/records/RecordTypes.h"
#include "engine/time.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

void OffierWorkNotesHelper::Init() {
    notesSalary.Init();
    notesResign.Init();
    notes.Init();
}

HallNote OffierWorkNotesHelper::Get(const HallOfficer &officer) {
    // An officer paid up to month 4 complains in month 5; one whose salary_m equals the current
    // month reports.
    return (officer.salary_m < TimeHelper::PlayMonth() ? notesSalary : notes).Get(&officer);
}

std::optional<HallNote> OfficerBodyguardHelper::Get(const std::string &key) {
    // Filtered on a copy, so the shared list keeps its other lines.
    std::vector<HallNote> openers = notes;
    std::erase_if(openers, [](const HallNote &note) {
        return note.type != NoteType::Gossip && note.type != NoteType::Bored && note.type != NoteType::Question;
    });
    if (!key.empty() || openers.empty()) return {};
    return Random::Pick(openers);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
