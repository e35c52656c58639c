/*
 * Keeps a first-in, first-out queue of memorials. The adding functions append at the back and Get
 * takes from the front, while Report goes past the queue and gives the messenger its memorial
 * directly. A messenger sent with nothing in hand is sent only after the append, so that its entry
 * is already waiting.
 */
#include "court/events/OffierQingBaoNotesHelper.h"

#include <deque>
#include <vector>

#include "court/SceneHooks.h"
#include "court/events/EventKind.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierQingBaoNotesHelper {

namespace {

// An empty entry takes up a place like any other. Get returns nothing for it, just as it does for
// an empty queue, but the entry is used up.
std::deque<std::optional<HallNote>> notes;

}  // namespace

void Report(const HallNote &note) {
    const bool recurs = note.event_type == EventType::FoodCrisis || note.event_type == EventType::WarFallen;
    if (!recurs || !actorHooks.isMessengerWaiting(note.event_type)) actorHooks.sendMessenger(note);
}

void AddEvent(const HallEvent &event) {
    const EventKind *kind = EventKind::Find(event.event_type);
    // The clock's reports come with their own messenger, and a lender's needs his loan.
    const bool hasNote = kind && kind->form != EventForm::Urgent && kind->type != EventType::DebitPayBack;
    notes.push_back(hasNote ? kind->CreateEventNote(event) : std::nullopt);
}

void AddRandomEvent(EventType type, bool reportNow) {
    const std::vector<HallEvent> events = HallEvent::GetEvents(type);
    if (events.empty()) return;
    AddEvent(Random::Pick(events));
    if (reportNow) actorHooks.sendMessenger(std::nullopt);
}

void AddNote(const HallNote &note) { notes.push_back(note); }

void CheckEvents() {
    AddEvent({.event_type = EventType::DebitWsr, .day = 1});
    actorHooks.sendMessenger(std::nullopt);
}

std::optional<HallNote> Get() {
    if (notes.empty()) return {};
    const std::optional<HallNote> oldest = notes.front();
    notes.pop_front();
    return oldest;
}

void Reset() { notes.clear(); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierQingBaoNotesHelper
