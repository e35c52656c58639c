// The catalogue of weapons and buffs: a row for each type and level.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "data/modes/HeroTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(HeroWeaponLevelType, LevelNormal = 0, Level1, Level2, Level3, Level4, Level5, LevelSuper, LevelGod)
ENUM(HeroWeaponGroupType, Basics = 1, BasicsBuff, Super, Godly)

// Whether a type is one of the twenty weapons, and whether it is a buff.
constexpr bool IsAttack(HeroWeaponType type) {
    return type > HeroWeaponType::WeaponStart && type < HeroWeaponType::WeaponEnd;
}
constexpr bool IsBuff(HeroWeaponType type) { return type > HeroWeaponType::WeaponBuffStart; }

class HeroWeapon;
// A row as controllers and their shots share it: handing it on copies nothing.
using WeaponRow = std::shared_ptr<const HeroWeapon>;

class HeroWeapon {
public:
    int64_t id = 0;
    int hero_weapon_id = 0;
    HeroWeaponLevelType level_type{};
    // buff_type is the partner that the super level needs.
    HeroWeaponType type{}, buff_type{};
    HeroWeaponGroupType group_type{};
    // Seconds for which a hit makes its target recoil.
    float atk_time = 0;
    int locked = 0, unlock_lv = 0, unlock_kill = 0, sub_lv = 0;
    // atk is a rate of the hero's attack.
    float cd = 0, hp = 0, def = 0, spd = 0, atk = 0, crit = 0, rcvr = 0;
    int bn = 0, bp = 0;
    float bs = 0, td = 0, re = 0, ar = 0, cdr = 0, pus = 0, exp = 0, vue = 0;
    std::string note, name, describe;
    int base_atk = 0, lv = 0, gold = 0, status = 0;

    FIELDS(id, hero_weapon_id, level_type, type, buff_type, group_type, atk_time, locked, unlock_lv, unlock_kill,
           sub_lv, cd, hp, def, spd, atk, crit, rcvr, bn, bp, bs, td, re, ar, cdr, pus, exp, vue, note, name, describe,
           base_atk, lv, gold, status)
    KEY(hero_weapon_id)

    // Reads the row of a type and level from the table; null when there is none.
    static WeaponRow GetHeroWeapon(HeroWeaponType type, HeroWeaponLevelType levelType);
    // A weapon at its super level or above.
    bool IsSuper() const { return level_type >= HeroWeaponLevelType::LevelSuper; }

    // ---- Lists
    // All but the purse and the chicken leg, which are never unlocked.
    static std::vector<HeroWeapon> GetHeroWeapons();
    // The purse and the chicken leg: what is offered when nothing else is left.
    static std::vector<HeroWeapon> GetHeroWeaponsByQDAndNLS();
    // All rows of a level.
    static std::vector<HeroWeapon> GetHeroWeaponsByLevelType(HeroWeaponLevelType levelType);
    // All rows of a group.
    static std::vector<HeroWeapon> GetHeroWeaponsByGroupType(HeroWeaponGroupType groupType);
    // The fifth levels of the weapons whose partner a buff is.
    static std::vector<HeroWeapon> GetHeroWeaponsByBufftype(HeroWeaponType buffType);

    // ---- Locks; the lists hold first levels.
    // What may be offered.
    static std::vector<HeroWeapon> GetUnlockedWeapons();
    // What is still locked and opens with this battle level.
    static std::vector<HeroWeapon> GetUnlockedWeapons(int lv);
    // What is still locked and opens with an earlier one.
    static std::vector<HeroWeapon> GetAllUnlockedWeapons(int lv);
    static std::vector<HeroWeapon> GetDebugUnlockedWeapons(int lv) { return GetAllUnlockedWeapons(lv); }
    // Unlocks a row and saves it.
    static void UnlockedWeapon(HeroWeapon &weapon);
    // Unlocks every level of a type.
    static void Unlocked(HeroWeaponType weaponType);

    // ---- Super levels, which stay activated once a run has reached them
    // The row, while it waits to be activated.
    static std::optional<HeroWeapon> GetToActivateWeapon(HeroWeaponType type, HeroWeaponLevelType levelType);
    // An activated row of a higher level.
    static std::optional<HeroWeapon> GetHeroWeaponIsHighest(HeroWeaponType type, HeroWeaponLevelType levelType);
    // Activates the row if it waits.
    static void ActivateSuperWeapon(HeroWeaponType type, HeroWeaponLevelType levelType);

    // Saves a row by its key.
    static void Update(const HeroWeapon &row);
    // Adds a row.
    static void Insert(HeroWeapon &row);
};

}  // namespace Orvane::Game::Lumbrell::Hero
