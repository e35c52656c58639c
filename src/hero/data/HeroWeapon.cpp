/*
 * Reads and changes the weapon table through the shared database. Lists are built from a condition
 * and come back as copies, so a later change to the table doesn't reach rows already handed out.
 * Two columns steer what a run gets: locked decides what may be offered, and status whether a
 * super level still waits or is activated.
 */
#include "hero/data/HeroWeapon.h"

#include "data/DBController.h"
#include "foundation/util/Logs.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroWeapon);

namespace {

// The rows that meet a condition, in the catalogue's order.
template <class... Values> std::vector<HeroWeapon> Where(const std::string &condition, const Values &...values) {
    // The condition becomes part of the SQL text, and the values fill its question marks in order,
    // so their number must match.
    return DBController::DB().List<HeroWeapon>(
        "SELECT * FROM HeroWeapon WHERE " + condition + " ORDER BY hero_weapon_id", values...);
}

}  // namespace

WeaponRow HeroWeapon::GetHeroWeapon(HeroWeaponType type, HeroWeaponLevelType levelType) {
    auto row = DBController::DB().First<HeroWeapon>("SELECT * FROM HeroWeapon WHERE type = ? AND level_type = ?", type,
                                                    levelType);
    return row ? std::make_shared<const HeroWeapon>(std::move(*row)) : nullptr;
}

// Rows that wait for activation with a status such as -1 are still included.
std::vector<HeroWeapon> HeroWeapon::GetHeroWeapons() { return Where("status > -9"); }

std::vector<HeroWeapon> HeroWeapon::GetHeroWeaponsByQDAndNLS() {
    return Where("type IN (?, ?)", HeroWeaponType::BUFF_QD, HeroWeaponType::BUFF_EE);
}

std::vector<HeroWeapon> HeroWeapon::GetHeroWeaponsByLevelType(HeroWeaponLevelType levelType) {
    return Where("level_type = ?", levelType);
}

std::vector<HeroWeapon> HeroWeapon::GetHeroWeaponsByGroupType(HeroWeaponGroupType groupType) {
    return Where("group_type = ?", groupType);
}

std::vector<HeroWeapon> HeroWeapon::GetHeroWeaponsByBufftype(HeroWeaponType buffType) {
    // The 5 is Level5 of HeroWeaponLevelType, as the 1 in the queries below is Level1; they must
    // follow the enum if it changes.
    return Where("level_type = 5 AND buff_type = ?", buffType);
}

// Below 1 covers both marks of an open row: 0 from UnlockedWeapon and -1 from Unlocked.
std::vector<HeroWeapon> HeroWeapon::GetUnlockedWeapons() { return Where("level_type = 1 AND locked < 1"); }

std::vector<HeroWeapon> HeroWeapon::GetUnlockedWeapons(int lv) {
    return Where("unlock_lv = ? AND level_type = 1 AND locked = 1", lv);
}

std::vector<HeroWeapon> HeroWeapon::GetAllUnlockedWeapons(int lv) {
    // For level 5 this finds rows that open at 1 to 4; those of 5 itself come from
    // GetUnlockedWeapons(5).
    return Where("unlock_lv < ? AND unlock_lv > 0 AND level_type = 1 AND locked = 1", lv);
}

void HeroWeapon::UnlockedWeapon(HeroWeapon &weapon) {
    weapon.locked = 0;
    Update(weapon);
}

void HeroWeapon::Unlocked(HeroWeaponType weaponType) {
    DBController::DB().Execute("UPDATE HeroWeapon SET locked = -1 WHERE type = ?", weaponType);
}

std::optional<HeroWeapon> HeroWeapon::GetToActivateWeapon(HeroWeaponType type, HeroWeaponLevelType levelType) {
    return DBController::DB().First<HeroWeapon>(
        "SELECT * FROM HeroWeapon WHERE type = ? AND level_type = ? AND status < 0", type, levelType);
}

std::optional<HeroWeapon> HeroWeapon::GetHeroWeaponIsHighest(HeroWeaponType type, HeroWeaponLevelType levelType) {
    // The given level itself doesn't count: for LevelSuper only a LevelGod row can match.
    return DBController::DB().First<HeroWeapon>(
        "SELECT * FROM HeroWeapon WHERE type = ? AND level_type > ? AND status > 0", type, levelType);
}

void HeroWeapon::ActivateSuperWeapon(HeroWeaponType type, HeroWeaponLevelType levelType) {
    std::optional<HeroWeapon> row = GetToActivateWeapon(type, levelType);
    // No row means that the type and level don't exist or no longer wait, so a second activation
    // ends here and changes nothing.
    if (!row) return Logs::Error("没有找的武器或已经激活！！！");
    row->status = 1;
    Update(*row);
}

void HeroWeapon::Update(const HeroWeapon &row) { DBController::DB().Update(row); }
void HeroWeapon::Insert(HeroWeapon &row) { DBController::DB().Insert(row); }

}  // namespace Orvane::Game::Lumbrell::Hero
