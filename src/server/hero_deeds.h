// What the hero's tasks count, day by day.
#pragma once

#include "server/call.h"

namespace Orvane::Game::Lumbrell {

// The numbers are stored.
ENUM(Deed, UpgradePiece = 1, OpenBox = 2, WatchVideo = 3, PlayLevel = 4, Kill = 5)

// Notes that the caller has done something so many times today.
void CountDeed(Call &call, Deed deed, int times = 1);
// How often the caller has done it since a local day began.
int DeedsSince(Call &call, Deed deed, int day);

}  // namespace Orvane::Game::Lumbrell
