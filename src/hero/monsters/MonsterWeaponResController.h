// Makes what monsters throw and shoot. The caller places and arms it.
#pragma once

#include "foundation/assets/ObjectPool.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(ShooterWeaponType, Spear = 1, Arrow, ShortSword, Dart, Dagger, Suriken, IronBall, Machete, Fireball, Shield, Knife,
     Axe)

class BlockFlyWeapon;
class BlockFlyWeaponArrow;
class BlockFlyWeaponDart;
class BlockFlyWeaponSuriken;
class BlockMonsterBossWeapon;

class MonsterWeaponResController : public SceneSingleton<MonsterWeaponResController> {
public:
    // A new shot of a family; a spear for what is no family's.
    static Ref<BlockFlyWeapon> GetFlyWeapon(ShooterWeaponType weaponType);
    // A new spear.
    static Ref<BlockFlyWeapon> GetFlySpear();
    // A new throwing star.
    static Ref<BlockFlyWeaponSuriken> GetFlyWeaponSuriken();
    // A new master of a volley of so many darts.
    static Ref<BlockFlyWeaponDart> GetFlyWeaponDarts(Vec2 pos, int num);
    // A new axe.
    static Ref<BlockMonsterBossWeapon> GetbossWeaponAxe();
    // An arrow to lob: one whose flight is over, or a new one.
    static Ref<BlockFlyWeaponArrow> GetFlyArrow();
    // Keeps an arrow whose flight is over.
    static void Recycle(const Ref<BlockFlyWeaponArrow> &arrow);

private:
    Parked<BlockFlyWeaponArrow> queueFlyArrows;
};

}  // namespace Orvane::Game::Lumbrell::Hero
