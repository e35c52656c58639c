#include "hero/weapons/HeroWeaponsController.h"

#include "foundation/util/Logs.h"

namespace Orvane::Game::Lumbrell::Hero {

void HeroWeaponsController::Show(HeroWeaponType weaponType, HeroWeaponLevelType) {
    if (!IsAttack(weaponType)) Logs::Error(" ItemViewHeroWeapon 错误武器类型...");
}

}  // namespace Orvane::Game::Lumbrell::Hero
