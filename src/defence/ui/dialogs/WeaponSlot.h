// One of the three towers that the pop-up offers.
#pragma once

#include <optional>

#include "empire/army/DefenceWeapon.h"
#include "engine/object.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Defence {

class WeaponSlot : public Component {
public:
    // Shows a tower with its price, or why it cannot be had.
    void Display(const std::optional<DefenceWeapon> &row);
    // Whether its tower is unlocked and in stock.
    bool IsAvailable() const { return weapon && weapon->status >= 0 && weapon->num > 0; }

    std::optional<DefenceWeapon> weapon;
    Ref<Image> icon;
    Ref<Text> tx_name, tx_price;

    FIELDS(icon, tx_name, tx_price)
};

}  // namespace Orvane::Game::Lumbrell::Defence
