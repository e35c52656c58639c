// The emperor's answers to the intelligence officer.
#pragma once

#include "court/events/Answering.h"
#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierQingBaoTasksHelper {

// Carries out a button of an event's memorial. The callback hears true when the status is left to whatever the answer
// opened, false when the game is to go on, and nothing when the dialog stays open.
void OnoptTo(int index, HallNote &note, const Answered &callback);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierQingBaoTasksHelper
