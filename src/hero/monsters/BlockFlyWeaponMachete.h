// A machete comes back to who threw it.
#pragma once

#include "hero/monsters/BlockFlyWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockFlyWeaponMachete : public BlockFlyWeapon {
public:
    // Bounces back from what is solid.
    void ContactEnter(const Contact &contact) override;
    // Turns back; it dies instead when it has done so before or its thrower is gone.
    void BeReturn();

    bool isBeReturn = false;

private:
    // On its way back its time stands still.
    void Fly() override;
    // Turns back.
    void EndOfLife() override { BeReturn(); }

    // Where its thrower stood when it turned.
    Vec2 home;
};

}  // namespace Orvane::Game::Lumbrell::Hero
