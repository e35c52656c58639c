/*
 * Keeps memorials in their table and the size of the unread pile in the court's badge. A memorial
 * goes in with status -1 and leaves the unread queries once Readed or WithdrawResignations sets it
 * to 1. Adding and withdrawing recount the badge through Init, while Readed leaves the old number
 * until someone counts again.
 */
#include "empire/records/HallNote.h"

#include "empire/Db.h"
#include "empire/records/CourtState.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallNote);

// The badge follows the length of the list, so 35 unread memorials give 30 here but 35 after
// GetUnreadNum.
std::vector<HallNote> HallNote::GetUnreadNotes() {
    auto notes = Db().List<HallNote>("SELECT * FROM HallNote WHERE status = -1 ORDER BY note_id LIMIT ?", ListLength);
    Court().unreadNoteNum = int(notes.size());
    return notes;
}

// Withdrawn resignations show up here too, since they also get status 1.
std::vector<HallNote> HallNote::GetReadedNotes() {
    return Db().List<HallNote>("SELECT * FROM HallNote WHERE status > 0 ORDER BY note_id LIMIT ?", ListLength);
}

int HallNote::GetUnreadNum() {
    return Court().unreadNoteNum = int(Db().Int("SELECT count(*) FROM HallNote WHERE status < 0"));
}

int HallNote::UnreadNoteNum() { return Court().unreadNoteNum; }

std::optional<HallNote> HallNote::GetNote(BlockOfficerType officer_type) {
    return Db().First<HallNote>("SELECT * FROM HallNote WHERE officer_type = ?", officer_type);
}

// Counts answered impeachments as well as unread ones, as it does not ask for the status.
int HallNote::GetImpeachNoteNum() {
    return int(Db().Int("SELECT count(*) FROM HallNote WHERE type = ?", NoteType::ToImpeach));
}

std::vector<HallNote> HallNote::GetAppointedOfficerNotes() {
    return Db().List<HallNote>("SELECT * FROM HallNote WHERE type = ? AND status < 0", NoteType::AppointedOfficer);
}

std::vector<HallNote> HallNote::GetUnreadOfficerNotes(BlockOfficerType officerType) {
    if (officerType == BlockOfficerType::Empty) return Db().List<HallNote>("SELECT * FROM HallNote WHERE status < 0");
    return Db().List<HallNote>("SELECT * FROM HallNote WHERE status < 0 AND officer_type = ? AND type = ?", officerType,
                               NoteType::AppointedOfficer);
}

// Overwrites the status and times that the caller set, so a memorial that is used again also
// starts unread.
void HallNote::Add(HallNote &note) {
    note.status = -1;
    note.readed_at = 0;
    note.created_at = TimeHelper::GetTimeStamp10();
    note.play_d = TimeHelper::PlayMonth();
    Db().Insert(note);
    Init();
}

void HallNote::Add(NoteType type, BlockOfficerType officer_type, BlockOfficerType target, const std::string &note) {
    HallNote made(officer_type);
    made.type = type;
    made.officer_target = target;
    made.note = note;
    Add(made);
}

void HallNote::Readed(HallNote &note) {
    note.readed_at = TimeHelper::GetTimeStamp10();
    note.status = 1;
    Db().Update(note);
}

void HallNote::WithdrawResignations() {
    // A resignation stays only if its office has a holder seated no later than it was written. One
    // written at 500 stays with a holder from 300 and goes with one from 800, or with an empty
    // seat.
    Db().Execute("UPDATE HallNote SET status = 1 WHERE status < 0 AND officer_task_type = ? AND NOT EXISTS (SELECT 1 "
                 "FROM HallOfficer holder WHERE holder.officer_type = HallNote.officer_type AND holder.created_at <= "
                 "HallNote.created_at)",
                 OfficerTaskType::QuitOffice);
    Init();
}

void HallNote::Reset() { Db().Execute("DELETE FROM HallNote"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
