// Memorials about the officers themselves: recommendations, resignations, the usurpation and the impeachment.
#pragma once

#include <optional>

#include "court/events/Answering.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace OfficerJobNotesHelper {

// Recommends a relative for a vacant office.
HallNote Get(BlockOfficerType officerType);
// Carries out the answer to any recommendation of an office.
void OnReply(BlockOfficerType officerType, OptionType optionType, HallNote &note, const Answered &callback);
// Accepts or refuses all of an office's unread recommendations.
void AppointedOfficerAllAgree(BlockOfficerType officerType, const HallNote &note, bool isAgree);

}  // namespace OfficerJobNotesHelper

namespace OfficerJobTalentNotesHelper {
// Recommends a talent for a vacant office.
HallNote Get(BlockOfficerType officerType);
}  // namespace OfficerJobTalentNotesHelper

namespace OfficerJobSelfNotesHelper {
// Lets a candidate recommend himself.
HallNote Get(BlockOfficerType officerType);
}  // namespace OfficerJobSelfNotesHelper

namespace OfficerQuitOfficeNotesHelper {
// The resignation of a sick or gloomy officer; nothing for any other.
std::optional<HallNote> Get(const HallOfficer &officer);
// Makes a resignation of a template, with a random illness.
HallNote GetNote(const HallNote &note);
}  // namespace OfficerQuitOfficeNotesHelper

namespace OfficerUsurpEmperorNotesHelper {
// The words with which an officer takes the throne.
HallNote Get(const HallOfficer &officer);
// Those of one whose relatives hold the court.
HallNote GetAllyNote();
}  // namespace OfficerUsurpEmperorNotesHelper

namespace OffierToImpeachNotesHelper {
// An officer's charge against an emperor who leaves his memorials unread.
HallNote Get(const HallOfficer &officer);
}  // namespace OffierToImpeachNotesHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
