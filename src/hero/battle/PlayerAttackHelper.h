// The one rule by which every weapon and effect of the hero hits.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BaseHeroBlock;

class PlayerAttackHelper : public SceneSingleton<PlayerAttackHelper> {
public:
    // A weapon has touched a collider; true when the hit killed.
    static bool OnWeaponAttack(const Collider &other, const HeroWeapon &weapon);
    // A weapon has touched a block that is already known; true when the hit killed.
    static bool OnWeaponAttack(BaseHeroBlock &target, const HeroWeapon &weapon);

private:
    // Deals a weapon's damage with its critical kind; true when it killed.
    static bool Strike(BaseHeroBlock &target, const HeroWeapon &weapon);
    // The six plain hits that follow the strongest critical ones.
    static Routine FollowUp(Ref<BaseHeroBlock> target, float damage);
};

}  // namespace Orvane::Game::Lumbrell::Hero
