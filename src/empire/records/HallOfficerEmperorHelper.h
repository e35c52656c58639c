// The emperor's own row among the officers.
#pragma once

#include "empire/records/HallOfficer.h"
#include "empire/records/OfficerTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::HallOfficerEmperorHelper {

// His record.
OfficerRef GetOfficer();
// What he is busy with.
EmperorStatus Status();
// Sets and saves that.
void SetStatus(EmperorStatus status);
// The cups that he has drunk.
int Drink();
// Counts more cups and takes them from the wine in stock, also when there is none.
void AddDrink(int cups);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::HallOfficerEmperorHelper
