/*
 * Makes the shots of monsters from named templates. Most getters return a fresh object, while
 * lobbed arrows go round: GetFlyArrow takes a parked one if it can, and Recycle brings it back
 * after its flight. The arrows are parked in the controller's instance, which must exist for both
 * calls.
 */
#include "hero/monsters/MonsterWeaponResController.h"

#include "hero/monsters/BlockFlyWeaponArrow.h"
#include "hero/monsters/BlockFlyWeaponDart.h"
#include "hero/monsters/BlockFlyWeaponSuriken.h"
#include "hero/monsters/BlockMonsterBossWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(MonsterWeaponResController, "Hero.MonsterWeaponResController");

Ref<BlockFlyWeapon> MonsterWeaponResController::GetFlyWeapon(ShooterWeaponType weaponType) {
    // The test relies on the order of the enum: Spear to Shield give their own template, such as
    // HeroFlyDagger, while Knife and Axe lie behind Shield and give HeroFlySpear.
    const bool isFamily = weaponType >= ShooterWeaponType::Spear && weaponType <= ShooterWeaponType::Shield;
    return Make<BlockFlyWeapon>("HeroFly" + EnumName(isFamily ? weaponType : ShooterWeaponType::Spear));
}

Ref<BlockFlyWeapon> MonsterWeaponResController::GetFlySpear() { return GetFlyWeapon(ShooterWeaponType::Spear); }

Ref<BlockFlyWeaponSuriken> MonsterWeaponResController::GetFlyWeaponSuriken() {
    return Make<BlockFlyWeaponSuriken>("HeroFlySuriken");
}

Ref<BlockFlyWeaponDart> MonsterWeaponResController::GetFlyWeaponDarts(Vec2 pos, int num) {
    const Ref<BlockFlyWeaponDart> dart = Make<BlockFlyWeaponDart>("HeroFlyDart");
    dart->SetPosition(pos);
    dart->pos = pos;
    dart->num = num;
    dart->isMaster = true;
    return dart;
}

Ref<BlockMonsterBossWeapon> MonsterWeaponResController::GetbossWeaponAxe() {
    return Make<BlockMonsterBossWeapon>("HeroBossAxe");
}

Ref<BlockFlyWeaponArrow> MonsterWeaponResController::GetFlyArrow() {
    const Ref<BlockFlyWeaponArrow> used = instance->queueFlyArrows.Take();
    if (!used) return Make<BlockFlyWeaponArrow>("HeroLobbedArrow");
    used->SetActive(true);
    return used;
}

void MonsterWeaponResController::Recycle(const Ref<BlockFlyWeaponArrow> &arrow) {
    arrow->SetActive(false);
    // The arrow moves under the controller, so it no longer depends on the parent it had in
    // flight.
    arrow->object->SetParent(instance->object);
    instance->queueFlyArrows.Put(arrow);
}

}  // namespace Orvane::Game::Lumbrell::Hero
