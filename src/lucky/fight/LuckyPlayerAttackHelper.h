// The one way in which a weapon hurts an enemy.
#pragma once

#include "engine/physics.h"
#include "lucky/fight/LuckyWeapon.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace LuckyPlayerAttackHelper {
// Hits the enemy that a collider belongs to, unless the fight is frozen; true when that enemy is dead afterwards.
bool OnWeaponAttack(const Collider &other, const LuckyWeapon &weapon);
}  // namespace LuckyPlayerAttackHelper

}  // namespace Orvane::Game::Lumbrell::Lucky
