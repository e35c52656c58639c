// The memorials of events on their way into the hall: with a messenger of their own, or pending for the next one.
#pragma once

#include <optional>

#include "court/events/HallEvent.h"
#include "empire/records/HallNote.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierQingBaoNotesHelper {

// Sends a messenger with a memorial. Famine and fall are not reported again while their last messenger waits.
void Report(const HallNote &note);

// Appends an event's memorial to the pending ones; an empty entry where the event has none.
void AddEvent(const HallEvent &event);
// Appends that of a random row of the catalogue, if it has any of the kind, and may send a messenger for it.
void AddRandomEvent(EventType type, bool reportNow);
// Appends a ready memorial.
void AddNote(const HallNote &note);
// Alias of AddNote.
inline void AddNotes(const HallNote &note) { AddNote(note); }
// Appends the war that follows a loan and sends a messenger for it.
void CheckEvents();
// Takes the oldest entry out.
std::optional<HallNote> Get();
// Forgets all that are pending.
void Reset();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierQingBaoNotesHelper
