// What the hero's tasks count, day by day.
#pragma once

#include "server/call.h"

namespace Orvane::Game::Lumbrell {

// The numbers are stored.
ENUM(Deed, UpgradePiece = 1, OpenBox = 2, WatchVideo = 3, PlayLevel = 4, Kill = 5, ClaimByVideo = 6)

// Notes that the caller has done something so many times today.
void CountDeed(Call &call, Deed deed, int times = 1);
// How often the caller has done it since a local day began.
int DeedsSince(Call &call, Deed deed, int day);
// How many videos the caller has watched since then. The game reports at most one in half a minute, so the claims that
// were made by video count where they are more.
int VideosSince(Call &call, int day);

}  // namespace Orvane::Game::Lumbrell
