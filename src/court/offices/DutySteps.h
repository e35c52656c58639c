// The steps that many duties share.
#pragma once

#include <functional>
#include <string_view>

#include "court/offices/OfficeRules.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// One of the nation's figures that a memorial raises.
using Gain = float HallNote::*;

// ---- Telling
// Empties the narration.
void Clean(Reply &reply);
// Queues a line; "$gold" and "$food" are the memorial's amounts, with their signs.
Step Tell(std::string_view line);
// Queues a line whose {0} is a gain in per cent.
Step TellGain(std::string_view pattern, Gain gain);
// Shows a toast.
Step Flash(std::string_view text);
// Shows a toast whose {0} is a gain in per cent.
Step FlashGain(std::string_view pattern, Gain gain);
// Opens the narration.
void Open(Reply &reply);
// Opens it without the lines of the bookkeeping.
void OpenFiltered(Reply &reply);
// Writes an acceptance into the officer's log.
void LogAgreed(Reply &reply);

// ---- Paying. A cost below 0 is booked and takes nothing.
// Pays the memorial's gold and grain as they stand.
void Pay(Reply &reply);
// Pays both whatever their signs.
void PayInFull(Reply &reply);
// Pays its gold as it stands.
void PayGold(Reply &reply);
// Pays its gold, booked as another kind than the office's own.
Step PayGoldAs(FinanceType finance);
// Whether the treasury holds less than the memorial costs.
bool IsShort(const HallNote &note);
// Stops the answer and says so when it does.
void RequireFunds(Reply &reply);

// ---- Gaining
// Adds the memorial's gains to the nation.
void AddGains(Reply &reply);
// Draws a gain anew, in whole per cent; the office's template keeps it until the next draw.
Step RollGain(Gain gain);
// Counts a completion of the memorial's duty.
void Complete(Reply &reply);
// Loads the office's duties anew, so that finished ones drop out.
void Reload(Reply &reply);
// Runs something that needs nothing of the memorial, such as a policy.
Step Do(std::function<void()> action);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
