// The catalogue of weapons and buffs: a row for each type and level.
#pragma once

#include <memory>
#include <string>

#include "data/modes/HeroTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(HeroWeaponLevelType, LevelNormal = 0, Level1, Level2, Level3, Level4, Level5, LevelSuper, LevelGod)
ENUM(HeroWeaponGroupType, Basics = 1, BasicsBuff, Super, Godly)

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
};

}  // namespace Orvane::Game::Lumbrell::Hero
