// The two rows of slots that show what the run holds, under an offer and in the pause.
#pragma once

#include <vector>

#include "hero/ui/ItemViewWeaponUsed.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeldSlots : public Component {
public:
    // Fills the slots in the order of picking.
    void Display();

    std::vector<Ref<ItemViewWeaponUsed>> weapons, weaponBuffs;

    FIELDS(weapons, weaponBuffs)
};

}  // namespace Orvane::Game::Lumbrell::Hero
