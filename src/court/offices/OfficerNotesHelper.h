// What the hall asks when an officer steps up to report or chats with his neighbour.
#pragma once

#include <optional>
#include <string>

#include "court/events/NoteCatalogue.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerTask.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// Proposals in the chancellor's name, whose answers change nothing.
inline NoteCatalogue OffierTaxNotesHelper{"tax"}, OffierPopulationNotesHelper{"population"};

namespace OfficerNotesHelper {

// Builds the catalogues of chat and of taxes, when the hall opens.
void Init();
// The memorial that an officer presents now: his usurpation, his resignation, or one of his office.
// The caller signs it with the presenter's office and stores it.
std::optional<HallNote> Get(const HallOfficer &officer);
// A rumour for an officer to spread; he may be null.
HallNote GetRumor(const HallOfficer *officer);
// A bodyguard's line, if there is any.
std::optional<HallNote> GetBodyguardNote(const std::string &key);
// A random vacant office that no unread recommendation names, or `Empty`.
BlockOfficerType GetEmptyOfficer();
// Counts a completion of a duty, without its gains.
inline void FinishedTask(HallOfficerTask &task) { HallOfficerTask::FinishedTask(task); }
// Pays for a memorial and adds its gains, less the share that the grand commandant pockets.
void _FinishedNote(const HallNote &note, float corr);
// Forgets the duties of the last empire.
void Reset();

}  // namespace OfficerNotesHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
