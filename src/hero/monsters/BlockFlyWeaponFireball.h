// A fireball explodes wherever it ends.
#pragma once

#include "hero/monsters/BlockFlyWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockFlyWeaponFireball : public BlockFlyWeapon {
public:
    // A hit explodes it. Clearing the field only takes it away, or it would kill the hero who is being revived.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
    // Explodes.
    void Clean(bool, HurtType) override { Died(); }
    // Explodes, once.
    void Died() override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
