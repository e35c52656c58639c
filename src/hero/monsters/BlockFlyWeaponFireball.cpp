/*
 * Turns the usual ends of a shot into an explosion, with Died as the one place that creates it.
 */
#include "hero/monsters/BlockFlyWeaponFireball.h"

#include "hero/monsters/MonsterFireBallBomb.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockFlyWeaponFireball, "Hero.BlockFlyWeaponFireball");

bool BlockFlyWeaponFireball::GetHurt(float value, float hitTime, HurtType hurtType) {
    // The base class's Died marks it dead without exploding, so the GetHurt below no longer calls
    // Clean.
    if (hurtType == HurtType::Clear) BlockFlyWeapon::Died();
    return BlockFlyWeapon::GetHurt(value, hitTime, hurtType);
}

void BlockFlyWeaponFireball::Died() {
    if (isDeath) return;
    BlockFlyWeapon::Died();
    MonsterFireBallBomb::Create(*this, Position());
}

}  // namespace Orvane::Game::Lumbrell::Hero
