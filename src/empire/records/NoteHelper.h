// Reads a second table of memorials, "Note", which nothing fills yet.
#pragma once

#include <optional>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::NoteHelper {

// The first memorial of an office.
std::optional<HallNote> GetNote(BlockOfficerType officer_type);
// The oldest unread memorials; the badge stays as it is.
std::vector<HallNote> GetUnreadNotes();
// The oldest answered memorials.
std::vector<HallNote> GetReadedNotes();
// Counts the impeachments of the emperor.
int GetImpeachNoteNum();
// Marks a memorial of the hall as answered.
inline void Readed(HallNote &note) { HallNote::Readed(note); }
// Deletes every row.
void Reset();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::NoteHelper
