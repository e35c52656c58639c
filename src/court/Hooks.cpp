// What the folders below want of the court.
#include <optional>

#include "court/SceneHooks.h"
#include "court/events/DebitPayBackEmpEventHelper.h"
#include "court/events/EmpEventHelper.h"
#include "court/events/EventKind.h"
#include "court/events/HallEvent.h"
#include "court/events/OffierQingBaoNotesHelper.h"
#include "court/offices/OfficerNotesHelper.h"
#include "empire/CourtHooks.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallNote.h"
#include "empire/records/RecordTypes.h"
#include "engine/hook.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// ---- Events and offices

// Seeds the events and builds the chat, when the hall opens.
void OpenCatalogues() {
    EmpEventHelper::Init();
    OfficerNotesHelper::Init();
}

// Forgets what the last empire left behind.
void ForgetEmpire() {
    EmpEventHelper::Reset();
    OfficerNotesHelper::Reset();
    OffierQingBaoNotesHelper::Reset();
    actorHooks.forgetCrowds();
}

// The memorial of a kind of event, where there is one to make.
std::optional<HallNote> CreateNote(EventType type) {
    const EventKind *kind = EventKind::Find(type);
    return kind ? kind->CreateNote() : std::nullopt;
}

// A lender's demand, which is filed as a matter of war.
std::optional<HallNote> CreateDebtNote(const HallDebitHistory &loan) {
    return DebitPayBackEmpEventHelper::CreateEventNote({.event_type = EventType::ForeignWar}, loan);
}

}  // namespace

FILL(memorialHooks.init, OpenCatalogues);
FILL(memorialHooks.reset, ForgetEmpire);
FILL(memorialHooks.createNote, CreateNote);
FILL(memorialHooks.createDebtNote, CreateDebtNote);
FILL(memorialHooks.report, OffierQingBaoNotesHelper::Report);
FILL(memorialHooks.addRandomEvent, OffierQingBaoNotesHelper::AddRandomEvent);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
