/*
 * Reads memorials from the table Note as HallNote objects, apart from the hall's own. The sign of
 * the status divides the two lists, and a row with status 0 is in neither.
 */
#include "empire/records/NoteHelper.h"

#include "empire/Db.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::NoteHelper {

namespace {
// Gives the table the columns of a memorial.
struct Note : HallNote {};
}  // namespace

// Note adds no members to HallNote, so its rows can be read as HallNote.
RECORD(Note);

std::optional<HallNote> GetNote(BlockOfficerType officer_type) {
    return Db().First<HallNote>("SELECT * FROM Note WHERE officer_type = ?", officer_type);
}

std::vector<HallNote> GetUnreadNotes() {
    return Db().List<HallNote>("SELECT * FROM Note WHERE status < 0 ORDER BY note_id LIMIT ?", HallNote::ListLength);
}

std::vector<HallNote> GetReadedNotes() {
    return Db().List<HallNote>("SELECT * FROM Note WHERE status > 0 ORDER BY note_id LIMIT ?", HallNote::ListLength);
}

// Counts every status, answered memorials included.
int GetImpeachNoteNum() { return int(Db().Int("SELECT count(*) FROM Note WHERE type = ?", NoteType::ToImpeach)); }

void Reset() { Db().Execute("DELETE FROM Note"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::NoteHelper
