// The boss's spinning axe. Nothing knocks it out of the air, and it flies on for a second after it has touched.
#pragma once

#include "hero/monsters/BlockFlyWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockMonsterBossWeapon : public BlockFlyWeapon {
public:
    // Draws its spin.
    void FirstFrame() override;
    // Sparks, and has a second left.
    void ContactEnter(const Contact &contact) override;
    // It cannot be hit.
    bool GetHurt(float, float, HurtType) override { return false; }
    // Nor parried.
    void Clean(bool, HurtType) override {}

    Ref<Particles> ps_particle;

    MORE_FIELDS(BlockFlyWeapon, ps_particle)
};

}  // namespace Orvane::Game::Lumbrell::Hero
