// The wording of a memorial's stakes, and the answers that belong to no office.
#pragma once

#include <string>

#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace OfficerNoteInfoHelper {

// What a memorial announces: a line for each cost or gain.
std::string Stakes(const HallNote &note);
// Opens the loans when a measure for the palace is agreed to that the treasury can't pay.
void OnoptPalaceSecurity(int index, const HallNote &note);
// Has the sender dragged out when the answer is to kill him.
void OnoptToImpeach(int index, const HallNote &note);
// Alias of OnoptToImpeach.
inline void OnoptOfficerLangZhongLing(int index, const HallNote &note) { OnoptToImpeach(index, note); }

}  // namespace OfficerNoteInfoHelper

namespace SystemMessageInfoHelper {

using OfficerNoteInfoHelper::OnoptToImpeach;
// As for a memorial, but a refusal has the sender dragged out.
void OnoptPalaceSecurity(int index, const HallNote &note);

}  // namespace SystemMessageInfoHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
