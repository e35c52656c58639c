// The grand commandant, who founds the army and keeps it busy.
#pragma once

#include "court/events/Answering.h"
#include "empire/records/HallNote.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierTaiWeiTasksHelper {

// Carries out one of the five army tasks, with its cost and its random outcome. Always true.
bool OnTaiweiTaskArmyFound(OptionType optionType, HallNote &note, const Answered &callback);
// Pays for the army's founding and counts it, unless that is done. Always true.
bool OnTaiweiTaskRecruitingSoldiers();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierTaiWeiTasksHelper
