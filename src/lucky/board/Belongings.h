// What the player can do with owned symbols and items between spins. Each refusal says why in a toast.
#pragma once

#include <memory>

#include "lucky/rules/BaseProp.h"

namespace Orvane::Game::Lumbrell::Lucky {

class Belongings {
public:
    // Spends a remove token on an owned symbol or item; false when nothing was deleted.
    static bool Delete(const std::shared_ptr<BaseProp> &prop);
    // Uses an item up for what it promises; false when that is not possible now.
    static bool UseItem(PropType propType);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
