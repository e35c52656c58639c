// What the hero holds in this run: a row for each weapon and buff.
#pragma once

#include <map>

#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroWeaponUsed {
public:
    using ByType = std::map<HeroWeaponType, HeroWeaponUsed>;

    int64_t id = 0;
    int hero_weapon_used_id = 0;
    HeroWeaponLevelType level_type{};
    // buff_type is the partner that the super level needs.
    HeroWeaponType type{}, buff_type{};
    // index is a buff's place among the buffs of the run, from 1.
    int is_buff = 0, is_highest = 0, index = 0, status = 0;

    FIELDS(id, hero_weapon_used_id, level_type, type, buff_type, is_buff, is_highest, index, status)
    KEY(hero_weapon_used_id)

    // ---- Reading; lists are in the order of picking.
    // Everything that is held.
    static std::vector<HeroWeaponUsed> GetAll();
    static ByType GetAllUsedWeapons();
    // What is below the super level.
    static std::vector<HeroWeaponUsed> GetAllUsedWeaponLists();
    // The weapons with 0, the buffs with 1.
    static std::vector<HeroWeaponUsed> GetHeroWeapons(int isBuff);
    // What has an activated level above it.
    static ByType GetUpgradeableWeapons();
    // The row of a type, if it is held.
    static std::optional<HeroWeaponUsed> GetHeroWeapon(HeroWeaponType type);
    // A weapon at level 5 that waits for this partner.
    static std::optional<HeroWeaponUsed> GetCheckWaitActivateWeapon(HeroWeaponType weaponBuffType);
    // The place that the next buff will have.
    static int GetUsedBuffNum();

    // ---- Writing
    // Records a pick. Purse and chicken leg get a row that is not stored.
    static HeroWeaponUsed Add(HeroWeaponType type, HeroWeaponType weaponBuffType, HeroWeaponLevelType levelType);
    // Records the hero's own weapon.
    static void Init(HeroWeaponType weaponType, HeroWeaponLevelType weaponLevelType);
    // Forgets the last run.
    static void Reset();
    // Adds a row.
    static void OnInsert(HeroWeaponUsed &row);
    // Saves a row by its key.
    static void OnUpdate(const HeroWeaponUsed &row);
};

namespace BaseHero {
// The partner of a hero's own weapon; picked weapons have theirs from the catalogue.
HeroWeaponType GetWeaponTypeBuff(HeroWeaponType weaponType);
}  // namespace BaseHero

}  // namespace Orvane::Game::Lumbrell::Hero
