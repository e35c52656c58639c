/*
 * Finds or starts the controller of a weapon through a template name built from its type. Start
 * and IsShow share Template, so both mean the same controller.
 */
#include "hero/weapons/HeroWeaponsController.h"

#include "foundation/util/Logs.h"
#include "hero/weapons/BaseHeroWeaponController.h"

namespace Orvane::Game::Lumbrell::Hero {

std::string HeroWeaponsController::Template(HeroWeaponType weaponType) {
    // The name comes from the enumerator itself, so renaming one means renaming its template too.
    return "Weapon" + std::string(EnumName(weaponType)) + "Controller";
}

bool HeroWeaponsController::IsShow(HeroWeaponType weaponType) {
    return bool(BaseHeroWeaponController::Current(Template(weaponType)));
}

void HeroWeaponsController::Start(HeroWeaponType weaponType, HeroWeaponLevelType weaponLevelType) {
    BaseHeroWeaponController::InitBase(Template(weaponType))->Show(weaponLevelType);
}

void HeroWeaponsController::Show(HeroWeaponType weaponType, HeroWeaponLevelType weaponLevelType) {
    if (!IsAttack(weaponType) || weaponType == HeroWeaponType::YYD)
        return Logs::Error(" ItemViewHeroWeapon 错误武器类型...");
    Start(weaponType, weaponLevelType);
}

}  // namespace Orvane::Game::Lumbrell::Hero
