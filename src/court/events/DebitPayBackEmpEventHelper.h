// The lender who comes for his money.
#pragma once

#include "court/events/HallEvent.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::DebitPayBackEmpEventHelper {

// The memorial in which he asks for it.
HallNote CreateEventNote(HallEvent event, const HallDebitHistory &loan);
// Ends a loan that was repaid, and calls off the crowd that it would have brought.
void CompleteDebit(const HallDebitHistory &loan);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::DebitPayBackEmpEventHelper
