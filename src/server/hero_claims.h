// What the hero has claimed, so that nothing is given twice.
#pragma once

#include "server/call.h"

namespace Orvane::Game::Lumbrell {

// The numbers are stored.
ENUM(ClaimKind, LevelKey = 1, RegionBook = 2, TreasureBox = 3, SignDay = 4, Reward = 5, SevenDayTask = 6, DayTask = 7,
     DayGold = 8)

// One thing that can be claimed: which of its kind, and for what comes again, on which day or in which round.
struct Claim {
    ClaimKind kind{};
    int what = 0, round = 0;

    // What the caller got for it; 0 while it is not claimed.
    int Amount(Call &call) const;
    // Notes it as claimed, or refuses the call with a reason when it was before.
    void Take(Call &call, const std::string &again = "已领取！", int amount = 1) const;
};

// How many things of a kind the caller has claimed.
int CountClaims(Call &call, ClaimKind kind);
// When the last of them was claimed, or 0.
int LastClaimAt(Call &call, ClaimKind kind);

}  // namespace Orvane::Game::Lumbrell
