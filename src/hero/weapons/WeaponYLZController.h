// 御雷阵: lightning on the nearest monsters, or near the hero when there are none.
#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"
#include "hero/weapons/BaseHeroWeaponController.h"
#include "hero/weapons/BlockWepon.h"
#include "hero/weapons/TargetQueue.h"

namespace Orvane::Game::Lumbrell::Hero {

// One bolt. It stays where it strikes.
class BlockWeponYLZ : public BlockWepon {
public:
    // A bolt that nobody has armed is an error, and ends at once.
    void FirstFrame() override;
    // From the super level on it also takes one of the super pictures.
    void SetWeapon(const WeaponRow &row) override;

    // It is the thin bolt that no volley uses.
    bool isTail = false;

    MORE_FIELDS(BlockWepon, isTail)
};

class WeaponYLZController : public BaseHeroWeaponController {
public:
    // A random picture of a bolt of the normal levels, and of the super level; empty while the hero lacks the weapon.
    static std::string GetNormalLightning() { return Draw(&WeaponYLZController::sp_normalLightnings); }
    static std::string GetSuperLightning() { return Draw(&WeaponYLZController::sp_superLightnings); }
    // Strikes beside the hero with the thin bolt.
    void GetSuperLightningTail();

    // weaponPrefab serves the levels 3 to 5.
    std::string weaponlv1Prefab, weaponlv2Prefab, lightningTailPrefab;
    std::vector<std::string> sp_normalLightnings, sp_superLightnings;

    MORE_FIELDS(BaseHeroWeaponController, weaponlv1Prefab, weaponlv2Prefab, lightningTailPrefab, sp_normalLightnings,
                sp_superLightnings)
    METHODS(GetSuperLightningTail)

private:
    // A random picture of one of the two lists.
    static std::string Draw(std::vector<std::string> WeaponYLZController::*pictures);
    // Strikes one target after the other.
    Routine Shoot(int count) override;
    // The template of this level's bolt.
    const std::string &Bolt() const;

    TargetQueue tempEnemys;
};

}  // namespace Orvane::Game::Lumbrell::Hero
