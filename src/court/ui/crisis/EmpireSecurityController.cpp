/*
 * Fills the security dialog's list with the default task options, drawn by TaskInfoButton;
 * RemedyDialog does the rest.
 */
#include "court/ui/crisis/EmpireSecurityController.h"

#include "court/ui/tasks/TaskInfoButton.h"
#include "data/modes/CourtOptions.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(EmpireSecurityController, "ZurezaDeru.EmpireSecurityController");

void EmpireSecurityController::ListOptions() { list->Show<TaskInfoButton>(TaskinfoData::GetDefaultData()); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
