#include "hero/monsters/BlockFlyWeaponFireball.h"

#include "hero/monsters/MonsterFireBallBomb.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockFlyWeaponFireball, "Hero.BlockFlyWeaponFireball");

void BlockFlyWeaponFireball::Died() {
    if (isDeath) return;
    BlockFlyWeapon::Died();
    MonsterFireBallBomb::Create(*this, Position());
}

}  // namespace Orvane::Game::Lumbrell::Hero
