// The court's words for memorials and messages, and the names that fill their texts.
#pragma once

#include <string>
#include <vector>

#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::ZurezaDeruHelper {

// The verb before a memorial's amounts.
std::string GetIncomeInfo(IncomeType income);
// The name of a kind of event; empty for kinds that have none.
std::string GetNoteTypeName(EventType eventType);
// The heading of a memorial.
std::string GetTitle(NoteType type);
// The one character on a message's badge.
std::string GetMessageType(MessageType messageType);
// The name of a kind of message.
std::string GetMessageTypeInfo(MessageType messageType);

extern const std::vector<std::string> ListAnimals, ListCountrys, ListRegions, ListCitys, ListGangs, ListDisasterEvents;
extern const std::vector<std::string> ListRivers, ListSeas;

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::ZurezaDeruHelper
