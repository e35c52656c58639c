// What the caller's purse holds, which only the device keeps.
#pragma once

#include "data/purse/BlockPropType.h"
#include "server/call.h"

namespace Orvane::Game::Lumbrell {

// The whole amount of a kind.
inline int AmountHeld(Call &call, BlockPropType type) {
    return ToInt(call.Player().Double("SELECT num FROM EmpResource WHERE prop_type = ?", type));
}

}  // namespace Orvane::Game::Lumbrell
