// Seeds the catalogue of events, and makes the two plain forms of an event's memorial.
#pragma once

#include <string>
#include <vector>

#include "court/events/HallEvent.h"
#include "empire/records/HallNote.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::EmpEventHelper {

// Draws one event for each text of the catalogue.
std::vector<HallEvent> DrawCatalogue();
// Draws one of a kind without asking the table; an empty one for a kind that the catalogue lacks.
HallEvent Draw(EventType type);
// Draws the catalogue once more and stores all that this run has drawn for the empire, unless the table is full.
void Init();
// Forgets the events of an empire that has ended: an invasion takes a share of the land that it was drawn for.
void Reset();

// The memorial that joins the pile.
HallNote GetNote(const HallEvent &event);
// The memorial that must be answered at once.
HallNote GetNote(const HallEvent &event, const std::string &text);
// What a kind of event is called; empty for most.
std::string GetEventName(EventType type);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::EmpEventHelper
