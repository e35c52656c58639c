// A spinning dart. The first of a volley is unseen, and sends the others one after another.
#pragma once

#include "hero/monsters/BlockFlyWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockFlyWeaponDart : public BlockFlyWeapon {
public:
    // The master hides.
    void FirstFrame() override;

    bool isMaster = false;
    // Where the volley starts, and how many darts it has.
    Vec2 pos;
    int num = 0;

private:
    // The master sends the next dart when it is due, and ends with the last.
    void Fly() override;
    // Sends one dart.
    void CreateWeapon();

    // Darts sent so far.
    int weapon_num = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
