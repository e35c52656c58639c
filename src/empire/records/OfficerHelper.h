// Puts officers into their seats, and has the court's words for offices and people.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "empire/records/OfficerTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// What the screens say of an office.
struct OfficerInfo {
    // The title, one character to a line.
    std::string name;
    std::string full_name, info, note, modern_name;
};

namespace OfficerHelper {

// Seats a new officer, unless the seat is held; the callback hears which it was. An empty note gives the usual line.
void OnCreateOfficer(PlaceOfficerSourceType sourceType, BlockOfficerType officerType, float able, int flag,
                     BlockOfficerType parentOfficer, const std::string &note = "",
                     const std::function<void(bool)> &callback = {});
// Offers a bounty and seats whoever comes, when a duty finds its office empty.
void AutoCreateOfficer(BlockOfficerType officerType);

// The title that ledger, chronicle and messages use.
std::string GetOfficerFullName(BlockOfficerType type);
// The texts of an office.
OfficerInfo GetOfficerInfo(BlockOfficerType type);
// What an officer's card says that he does.
std::string GetOfficerStatus(OfficerStatus status);
// The words of a charge.
std::string GetImpeachInfo(ImpeachType impeachType);
// The title of a random minister; empty while there is none.
std::string GetOfficerNameForRandom();

extern const std::vector<std::string> populNames, abilitys, relative1, relative2;
// What the hall calls hungry people and robbers.
extern const std::vector<std::string> officerPeopleNames, officerPeopleRobberNames;
// What an officer may be given.
extern const std::vector<BlockPropType> PropGifts;

// A random commoner's name.
std::string PopulName();
// A random phrase that praises a talent.
std::string PopulAbility();
// A random relative, however distant.
std::string Relative1();
// A random relative who could hold an office.
std::string Relative2();

}  // namespace OfficerHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
