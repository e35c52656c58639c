// A fireball explodes wherever it ends.
#pragma once

#include "hero/monsters/BlockFlyWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockFlyWeaponFireball : public BlockFlyWeapon {
public:
    // Explodes.
    void Clean(bool, HurtType) override { Died(); }
    // Explodes, once.
    void Died() override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
