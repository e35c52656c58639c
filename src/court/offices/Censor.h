// The censor, whose investigations cost officers their goods and their lives.
#pragma once

#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierYuShiDaFuTasksHelper {

// Has the sender of a memorial dragged away if the button says to kill him.
void OnoptTo(int index, const HallNote &note);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OffierYuShiDaFuTasksHelper
