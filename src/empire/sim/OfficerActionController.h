// Turns ministers who are too mighty into usurpers, and sick or gloomy ones into resigners.
#pragma once

#include "empire/records/HallOfficer.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OfficerActionController {

// Looks at every minister.
void CheckUnusual();
// Sets what an officer is about to do, unless he has something in mind already.
void MainEvents(HallOfficer &officer);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OfficerActionController
