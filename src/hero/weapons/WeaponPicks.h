// What level-ups and treasure boxes offer, and what a pick does.
#pragma once

#include "hero/weapons/HeroWeaponUsed.h"

namespace Orvane::Game::Lumbrell::Hero {

// An offer carries only `type` and `level_type`: HeroWeapon::GetHeroWeapon has its row.
struct WeaponPicks {
    using Offers = std::vector<HeroWeapon>;
    // So many weapons can be held, and as many buffs.
    static constexpr int MostHeld = 6;

    // The unlocked types that are held or still have room, without those of `ignores`.
    static std::vector<HeroWeaponType> GetAssignableWeaponTypes(const HeroWeaponUsed::ByType &weaponUsedsDic,
                                                                const Offers &ignores);
    // The cards of a level-up: up to `num` random different types, each at its next level.
    static Offers GetRandomWeapons(int num, const Offers &ignores = {});
    // The plain box: every super level that is due, then random next levels of what is held up to `num`. With nothing
    // held below the super level it is the purse or the chicken leg.
    static Offers GetTreasureBoxWeapons(int num);
    // The box with a dialog: up to `num` next levels, as if `Lastweapon` and each offer before had been taken.
    static Offers _GetTreasureBoxWeapons(int num, HeroWeaponType Lastweapon);

    // Takes a pick: closes the offer, records it, and starts the weapon or applies the buff. The chicken leg is not
    // for here: PlayerController::AddCurHP heals by it.
    static void UseWeapon(HeroWeaponType weaponType, HeroWeaponType weaponBuffType,
                          HeroWeaponLevelType weaponLevelType);
};

}  // namespace Orvane::Game::Lumbrell::Hero
