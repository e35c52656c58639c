/*
 * Lets the base class fly the star, then once, after a second, launches another from the same spot
 * at the hero. The second takes over attack and speed and is marked as no master, so the splitting
 * ends with it.
 */
#include "hero/monsters/BlockFlyWeaponSuriken.h"

#include "hero/monsters/MonsterWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockFlyWeaponSuriken, "Hero.BlockFlyWeaponSuriken");

namespace {

constexpr float SplitSeconds = 1;

}  // namespace

void BlockFlyWeaponSuriken::Fly() {
    BlockFlyWeapon::Fly();
    // Tested after the base step, which may have ended the star.
    if (isDeath || !isMaster || isSplit || lifeTime < SplitSeconds) return;
    isSplit = true;
    const Ref<BlockFlyWeaponSuriken> second = MonsterWeaponResController::GetFlyWeaponSuriken();
    second->Launch(Position(), AngleToHero(Position()));
    second->atk = atk;
    second->speed = speed;
    second->isMaster = false;
    second->td = td - SplitSeconds;
    second->object->name += "分裂的剑->1->True";
}

}  // namespace Orvane::Game::Lumbrell::Hero
