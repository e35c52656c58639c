#include "hero/data/HeroWeapon.h"

#include "data/DBController.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroWeapon);

WeaponRow HeroWeapon::GetHeroWeapon(HeroWeaponType type, HeroWeaponLevelType levelType) {
    auto row = DBController::DB().First<HeroWeapon>("SELECT * FROM HeroWeapon WHERE type = ? AND level_type = ?", type,
                                                    levelType);
    return row ? std::make_shared<const HeroWeapon>(std::move(*row)) : nullptr;
}

}  // namespace Orvane::Game::Lumbrell::Hero
