// What is said in the hall between memorials. Only the rumours are heard in play.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "court/events/NoteCatalogue.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

inline NoteCatalogue OfficerRumorHelper{"rumors"}, OffierVirusNotesHelper{"notesVirus"},
    OffierPeopleNotesHelper{"people"}, OffierNaturalNotesHelper{"people"}, OffierCharacterNotesHelper{"character"},
    OffierCulturalNotesHelper{"cultural"}, OffierDefenerHelper{"defender"}, OffierImperalNotesHelper{"imperial"},
    OffierPayTributeNotesHelper{"tribute"}, OfficerTaxationHelper{"taxation"}, OffierPolicyNotesHelper{"policy"};

// What officers say of their work and their pay.
namespace OffierWorkNotesHelper {

inline NoteCatalogue notes{"work"}, notesSalary{"notesSalary"}, notesResign{"notesResign"};

// Builds the three lists anew.
void Init();
// A complaint from an officer whose pay is late, and else a report.
HallNote Get(const HallOfficer &officer);

}  // namespace OffierWorkNotesHelper

// What bodyguards say; so far they have no lines.
namespace OfficerBodyguardHelper {

inline std::vector<HallNote> notes;

// A random line that opens a talk; nothing in answer to a key.
std::optional<HallNote> Get(const std::string &key);

}  // namespace OfficerBodyguardHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
