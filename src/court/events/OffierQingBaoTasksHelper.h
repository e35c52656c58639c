// The emperor's answers to the intelligence officer.
#pragma once

#include <optional>

#include "court/events/Answering.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficerTask.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierQingBaoTasksHelper {

// The next duty of the grand commandant, read afresh; the intelligence officer has none of his own.
std::optional<HallOfficerTask> Get();
// Carries out a button of an event's memorial. The callback hears true when the status is left to whatever the answer
// opened, false when the game is to go on, and nothing when the dialog stays open.
void OnoptTo(int index, HallNote &note, const Answered &callback);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierQingBaoTasksHelper
