/*
 * Takes a pressed button to the handler of the memorial's kind, or settles it here, and tells the
 * caller how the game goes on. The kind's route decides who answers, and its reading decides when
 * the memorial is marked.
 */
#include "court/events/OffierQingBaoTasksHelper.h"

#include "court/events/EventKind.h"
#include "empire/records/HallTaskOfficerAppoint.h"
#include "empire/records/RecordTypes.h"
#include "engine/time.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierQingBaoTasksHelper {

namespace {

// Lets a kind's handler answer, and marks the memorial as read when the kind says so.
Outcome Handle(const EventKind &kind, int index, HallNote &note) {
    // Before marks the memorial even if the handler then leaves the dialog open. After needs Done,
    // so neither Resumed nor Open marks it.
    if (kind.read == EventReading::Before) HallNote::Readed(note);
    const Outcome outcome = kind.OnNoteReplay(index, note);
    if (kind.read == EventReading::After && outcome == Outcome::Done) HallNote::Readed(note);
    return outcome;
}

// Takes an answer to its handler, or deals with it here.
Outcome Route(int index, HallNote &note) {
    const EventKind *kind = EventKind::Find(note.event_type);
    // A type without a kind counts as Shared. Own and Late therefore imply that a kind was found,
    // which makes it right to dereference it below.
    const EventRoute route = kind ? kind->route : EventRoute::Shared;
    if (route == EventRoute::Own) return Handle(*kind, index, note);
    const OptionType option = OptionOf(note, index);
    if (option == OptionType::Recruit) {
        HallNote::Readed(note);
        HallTaskOfficerAppoint::UpdateTask(note.officer_target);
        return Outcome::Done;
    }
    // A refusal is marked here, yet a Late kind's handler still gets to see it.
    if (option == OptionType::Disagree || option == OptionType::PayDisagree) HallNote::Readed(note);
    return route == EventRoute::Late ? Handle(*kind, index, note) : Outcome::Done;
}

}  // namespace

std::optional<HallOfficerTask> Get() {
    const std::vector<HallOfficerTask> open = HallOfficerTask::GetTasks(BlockOfficerType::GongTaiWei);
    // The first task with a `seq` of 1 or more goes ahead of the rest; a random one is drawn only
    // if there is none.
    for (const HallOfficerTask &task : open)
        if (task.seq >= 1) return task;
    if (open.empty()) return {};
    return Random::Pick(open);
}

void OnoptTo(int index, HallNote &note, const Answered &callback) {
    const Outcome outcome = Route(index, note);
    if (outcome != Outcome::Open) CallIfThere(callback, outcome == Outcome::Done);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierQingBaoTasksHelper
