// What buffs do. A buff fires nothing: each level sets one of the run's modifiers anew, heals or pays.
#pragma once

#include "engine/object.h"
#include "hero/weapons/HeroWeaponUsed.h"

namespace Orvane::Game::Lumbrell::Hero {

struct HeroWeaponBuffController {
    // Applies a buff that was picked or raised.
    static void Show(const HeroWeaponUsed &weaponUsed);
    // Applies the plain value of a buff's level, which no helmet strengthens.
    static void Play(HeroWeaponType type, HeroWeaponLevelType weaponLevelType);
    // A value as the helmet strengthens it for the first and the sixth buff of a run.
    static float GetWeaponBuffUp(int index, float value);
};

// The purse.
struct WeaponBuffQDController {
    // Adds its gold to the run's loot; the coins fly from an object, or else from the hero.
    static void Show(const Ref<Object> &target = {});
};

}  // namespace Orvane::Game::Lumbrell::Hero
