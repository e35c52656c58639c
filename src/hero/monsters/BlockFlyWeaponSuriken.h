// A throwing star that sends a second one at the hero after a second of flight.
#pragma once

#include "hero/monsters/BlockFlyWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockFlyWeaponSuriken : public BlockFlyWeapon {
public:
    // Only the first star splits, and only once.
    bool isMaster = true, isSplit = false;

private:
    // Flies, and splits when it is time.
    void Fly() override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
