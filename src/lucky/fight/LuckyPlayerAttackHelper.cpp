/*
 * Turns a weapon's touch into damage for the enemy that the collider belongs to; a collider
 * without an enemy gives false, just like a hit that is survived.
 */
#include "lucky/fight/LuckyPlayerAttackHelper.h"

#include "lucky/fight/Arena.h"
#include "lucky/fight/BlockEnemy.h"

namespace Orvane::Game::Lumbrell::Lucky {

bool LuckyPlayerAttackHelper::OnWeaponAttack(const Collider &other, const LuckyWeapon &weapon) {
    if (Arena::IsFrozen() || weapon.atk <= 0) return false;
    const Ref<BlockEnemy> enemy = other.object->GetAbove<BlockEnemy>();
    return enemy && enemy->GetHurt(weapon.atk, 0, HurtType::Empty);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
