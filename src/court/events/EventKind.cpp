/*
 * Turns the rows of a table into kinds of event, and a kind with an event into a finished
 * memorial. A row names its handler by a string, which is looked up once while the table is read.
 * After that, making a memorial fills a draft step by step, with the handler's `complete` near the
 * end, and a pressed button goes to the handler's `answer`. The table is read on first use and
 * shared from then on.
 */
#include "court/events/EventKind.h"

#include <algorithm>
#include <map>
#include <string_view>

#include "court/events/Answering.h"
#include "court/events/EmpEventHelper.h"
#include "court/events/EventHandlers.h"
#include "data/modes/CourtTypes.h"
#include "engine/format.h"
#include "engine/resources.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// The handlers by the names that the table gives them.
const std::map<std::string_view, EventHandler> &Handlers() {
    using namespace EventHandlers;
    // The first function of a pair completes a draft, the second answers a button, and a null one
    // is skipped. KindOf looks names up with `at`, which throws for a name that is not listed
    // here, so a new handler has to be added before a row can use it.
    static const std::map<std::string_view, EventHandler> handlers = {
        {"", {}},
        {"FoodCrisis", {nullptr, AnswerFoodCrisis}},
        {"DueLoan", {nullptr, AnswerDueLoan}},
        {"Disaster", {nullptr, AnswerDisaster}},
        {"Siege", {nullptr, AnswerSiege}},
        {"Plunder", {nullptr, AnswerPlunder}},
        {"Fall", {CompleteFall, AnswerFall}},
        {"Cession", {CompleteCession, AnswerCession}},
        {"Provocation", {CompleteProvocation, AnswerProvocation}},
        {"Invasion", {CompleteInvasion, AnswerInvasion}},
        {"ForeignWar", {CompleteForeignWar, AnswerForeignWar}},
        {"DebtWar", {nullptr, AnswerDebtWar}},
        {"Rebels", {nullptr, AnswerRebels}},
        {"Tribute", {CompleteTribute, AnswerTribute}},
        {"Rumours", {nullptr, AnswerRumours}},
        {"Accusation", {nullptr, AnswerAccusation}},
        {"Robbery", {CompleteRobbery, nullptr}},
        {"Challenge", {nullptr, AnswerChallenge}},
        {"Mining", {nullptr, AnswerMining}},
        {"Herbs", {nullptr, AnswerHerbs}},
        {"PlagueCure", {nullptr, AnswerPlagueCure}},
        {"Plague", {nullptr, AnswerPlague}},
    };
    return handlers;
}

// The kind that a row of the table describes.
EventKind KindOf(const Resources::Row &row) {
    const auto cell = [&row](std::string_view column) { return CourtTexts::Cell(row, column); };
    EventKind kind{.name = cell("kind"),
                   .type = EnumValue<EventType>(cell("type")).value(),
                   .texts = cell("texts"),
                   .form = EnumValue<EventForm>(cell("form")).value(),
                   .route = EnumValue<EventRoute>(cell("route")).value(),
                   .read = EnumValue<EventReading>(cell("read")).value(),
                   .handler = Handlers().at(cell("handler")),
                   .buttons = cell("buttons"),
                   .sets = cell("sets")};
    // Only a cell that splits into exactly two parts counts, the placeholder and its name. A cell
    // with no equals sign or with two of them adds nothing.
    const std::vector<std::string> fixed = Split(cell("placeholder"), "=");
    if (fixed.size() == 2) kind.placeholders[fixed[0]] = fixed[1];
    return kind;
}

// Reads the table.
std::vector<EventKind> ReadKinds() {
    std::vector<EventKind> kinds;
    for (const Resources::Row &row : Resources::Table("assets/texts/court/kinds.tsv")) kinds.push_back(KindOf(row));
    return kinds;
}

// The memorial of a form, before its kind has written anything into it.
HallNote PlainNote(EventForm form, const HallEvent &event) {
    if (form == EventForm::Submitted) return EmpEventHelper::GetNote(event);
    if (form == EventForm::Immediate) return EmpEventHelper::GetNote(event, event.note);
    // Only Urgent gets this far. The event is not consulted, so the text has to come from the
    // kind's own list or its handler.
    HallNote note(BlockOfficerType::BingQingBao);
    note.sub_title = "紧急战报";
    note.income = IncomeType::WaitAppropriation;
    note.duration = 1;
    note.show_type = NoteShowType::Immediately;
    return note;
}

}  // namespace

const std::vector<EventKind> &EventKind::All() {
    // Built once and never changed here, so the pointers that Find returns stay valid.
    static const std::vector<EventKind> kinds = ReadKinds();
    return kinds;
}

const EventKind *EventKind::Find(EventType type) {
    // Where several rows share a type, the first in the table wins and the later ones cannot be
    // reached this way.
    const auto found = std::ranges::find(All(), type, &EventKind::type);
    return found == All().end() ? nullptr : &*found;
}

std::optional<HallNote> EventKind::CreateEventNote(const HallEvent &event) const {
    Draft draft{event, PlainNote(form, event), placeholders};
    // `merge` keeps keys that are already there, so a kind's fixed names win over the random ones.
    // The food below is assigned, and so replaces either.
    draft.names.merge(CourtTexts::RandomNames());
    draft.names["$food"] = EventHandlers::Amount("粮食{0}", event.food);
    draft.note.event_type = type;
    if (!texts.empty()) draft.note.note = CourtTexts::Pick(texts);
    CourtTexts::SetButtons(draft.note, buttons);
    // The fields are filled before the handler runs, so they see only the names known by now. What
    // `complete` adds to the names reaches just the text, which is filled last.
    CourtTexts::Assign(draft.note, CourtTexts::Fill(sets, draft.names));
    if (handler.complete && !handler.complete(draft)) return {};
    draft.note.note = CourtTexts::Fill(draft.note.note, draft.names);
    return draft.note;
}

std::optional<HallNote> EventKind::CreateNote() const {
    // An urgent kind gets a blank event, whose amounts are all 0, so `$food` starts out as an
    // empty string.
    return CreateEventNote(form == EventForm::Urgent ? HallEvent() : EmpEventHelper::Draw(type));
}

Outcome EventKind::OnNoteReplay(int index, HallNote &note) const {
    return handler.answer ? handler.answer({note, OptionOf(note, index), index}) : Outcome::Done;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
