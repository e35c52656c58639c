// A kind of event: how its memorial is made and who answers it. The kinds are the rows of assets/texts/court/kinds.tsv.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "court/events/CourtTexts.h"
#include "court/events/HallEvent.h"
#include "empire/records/HallNote.h"
#include "empire/records/RecordTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// What an answer does to the dialog: closes it and leaves the status to what the answer opened, closes it the ordinary
// way, or leaves it open.
enum class Outcome { Done, Resumed, Open };

// A memorial whose placeholders are still to be filled.
struct Draft {
    const HallEvent &event;
    HallNote note;
    Names names;
};

// The button that the emperor has pressed.
struct Answer {
    HallNote &note;
    OptionType option;
    int index;
};

// What a kind does beyond its row; either may be missing.
struct EventHandler {
    // Adds the kind's own figures and names; false when there is no memorial to make.
    bool (*complete)(Draft &) = nullptr;
    // Carries an answer out.
    Outcome (*answer)(const Answer &) = nullptr;
};

// The memorial joins the pile, is answered at once, or is an urgent report of the clock that has no event behind it.
ENUM(EventForm, Submitted, Immediate, Urgent)
// The handler gets every answer, gets those that are no call to recruit, or gets none.
ENUM(EventRoute, Own, Late, Shared)
// The memorial is marked as read before the handler runs, when it is done, or not at all.
ENUM(EventReading, Before, After, Never)

class EventKind {
public:
    std::string name;
    EventType type{};
    // Its list of texts; without one the event brings the text.
    std::string texts;
    EventForm form{};
    EventRoute route{};
    EventReading read{};
    EventHandler handler;
    // Fixed names for placeholders, and the memorial's buttons and fields as `CourtTexts` reads them.
    Names placeholders;
    std::string buttons, sets;

    // Every kind.
    static const std::vector<EventKind> &All();
    // The first kind of a type, or null.
    static const EventKind *Find(EventType type);

    // Makes the memorial of an event; nothing where the empire gives no cause for it.
    std::optional<HallNote> CreateEventNote(const HallEvent &event) const;
    // Draws an event and makes its memorial.
    std::optional<HallNote> CreateNote() const;
    // Lets the handler carry out what a button says.
    Outcome OnNoteReplay(int index, HallNote &note) const;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
