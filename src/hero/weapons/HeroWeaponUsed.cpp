/*
 * Stores what the hero holds as rows of the HeroWeaponUsed table and answers questions about them
 * with queries. The lists come from Where, and Mapped turns them into maps by type. Add raises the
 * row of a type that is already held and otherwise builds a new one, while Init writes the hero's
 * own weapon. Nothing is cached here, so a changed row counts only once OnUpdate or OnInsert has
 * written it.
 */
#include "hero/weapons/HeroWeaponUsed.h"

#include "data/DBController.h"
#include "engine/log.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroWeaponUsed);

namespace {

using enum HeroWeaponType;

// By weapon, from YTJ to YLZ.
constexpr HeroWeaponType Partners[] = {BUFF_HW, BUFF_XD, BUFF_YP,  BUFF_XL,  BUFF_QT, BUFF_XWJ,
                                       BUFF_HJ, BUFF_XZ, BUFF_DG,  BUFF_XZ,  BUFF_RS, BUFF_JZ,
                                       BUFF_DJ, BUFF_ZG, BUFF_JZD, BUFF_JZD, BUFF_MJ};

// The rows that meet a condition, in the order of picking.
template <class... Values> std::vector<HeroWeaponUsed> Where(const std::string &condition, const Values &...values) {
    // The condition becomes part of the statement itself, so it should be fixed text, with one
    // value passed for each question mark.
    return DBController::DB().List<HeroWeaponUsed>(
        "SELECT * FROM HeroWeaponUsed WHERE " + condition + " ORDER BY hero_weapon_used_id", values...);
}

// The first row of each type.
HeroWeaponUsed::ByType Mapped(const std::vector<HeroWeaponUsed> &rows) {
    // emplace leaves an existing entry alone, so the earliest pick wins. The map is sorted by type
    // and loses the order of picking.
    HeroWeaponUsed::ByType byType;
    for (const HeroWeaponUsed &row : rows) byType.emplace(row.type, row);
    return byType;
}

// Takes a held row to a new level, and saves it.
void Raise(HeroWeaponUsed &row, HeroWeaponLevelType level) {
    const bool isSuper = level >= HeroWeaponLevelType::LevelSuper;
    if (isSuper) HeroWeapon::ActivateSuperWeapon(row.type, level);
    // From the super level on the row counts as highest without asking the catalogue. A row with 1
    // here drops out of GetUpgradeableWeapons.
    row.is_highest = isSuper || !HeroWeapon::GetHeroWeaponIsHighest(row.type, level);
    row.level_type = level;
    HeroWeaponUsed::OnUpdate(row);
}

}  // namespace

HeroWeaponType BaseHero::GetWeaponTypeBuff(HeroWeaponType weaponType) {
    // The range check keeps the index inside the table: YTJ gives entry 0, BUFF_HW, and a type
    // outside the range gets BUFF_DG.
    return weaponType >= YTJ && weaponType <= YLZ ? Partners[int(weaponType) - int(YTJ)] : BUFF_DG;
}

std::vector<HeroWeaponUsed> HeroWeaponUsed::GetAll() { return Where("true"); }
HeroWeaponUsed::ByType HeroWeaponUsed::GetAllUsedWeapons() { return Mapped(GetAll()); }

std::vector<HeroWeaponUsed> HeroWeaponUsed::GetAllUsedWeaponLists() {
    // Compares levels as numbers, so LevelSuper must stay above the ordinary levels in the enum.
    return Where("level_type < ?", HeroWeaponLevelType::LevelSuper);
}

std::vector<HeroWeaponUsed> HeroWeaponUsed::GetHeroWeapons(int isBuff) { return Where("is_buff = ?", isBuff); }
HeroWeaponUsed::ByType HeroWeaponUsed::GetUpgradeableWeapons() { return Mapped(Where("is_highest < 1")); }

std::optional<HeroWeaponUsed> HeroWeaponUsed::GetHeroWeapon(HeroWeaponType type) {
    return DBController::DB().First<HeroWeaponUsed>("SELECT * FROM HeroWeaponUsed WHERE type = ?", type);
}

// Matches Level5 exactly, so a weapon that is lower or already super is not found.
std::optional<HeroWeaponUsed> HeroWeaponUsed::GetCheckWaitActivateWeapon(HeroWeaponType weaponBuffType) {
    return DBController::DB().First<HeroWeaponUsed>(
        "SELECT * FROM HeroWeaponUsed WHERE buff_type = ? AND level_type = ?", weaponBuffType,
        HeroWeaponLevelType::Level5);
}

// With two buffs stored the next has place 3.
int HeroWeaponUsed::GetUsedBuffNum() { return int(GetHeroWeapons(1).size()) + 1; }

HeroWeaponUsed HeroWeaponUsed::Add(HeroWeaponType type, HeroWeaponType weaponBuffType, HeroWeaponLevelType levelType) {
    // A held row changes only in level and is_highest; its partner and its place among the buffs
    // stay, and weaponBuffType is ignored.
    if (std::optional<HeroWeaponUsed> held = GetHeroWeapon(type)) {
        Raise(*held, levelType);
        return *held;
    }
    HeroWeaponUsed row{.level_type = levelType, .type = type, .buff_type = weaponBuffType, .is_buff = IsBuff(type)};
    // The place must be taken before the insert, or the buff would count itself.
    if (row.is_buff) row.index = GetUsedBuffNum();
    // As these two are not stored, they take up no place among the buffs, and another pick builds
    // a fresh row.
    if (type != BUFF_QD && type != BUFF_EE) OnInsert(row);
    return row;
}

void HeroWeaponUsed::Init(HeroWeaponType weaponType, HeroWeaponLevelType weaponLevelType) {
    Log::Guard("HeroWeaponUsed init", [&] {
        const std::optional<HeroWeaponUsed> held = GetHeroWeapon(weaponType);
        // A held row keeps its key, so the update below overwrites it instead of adding a second
        // one.
        HeroWeaponUsed row = held.value_or(HeroWeaponUsed{.type = weaponType});
        row.level_type = weaponLevelType;
        row.buff_type = BaseHero::GetWeaponTypeBuff(weaponType);
        if (held) OnUpdate(row);
        else OnInsert(row);
    });
}

void HeroWeaponUsed::Reset() { DBController::DB().Execute("DELETE FROM HeroWeaponUsed"); }
void HeroWeaponUsed::OnInsert(HeroWeaponUsed &row) { DBController::DB().Insert(row); }
void HeroWeaponUsed::OnUpdate(const HeroWeaponUsed &row) { DBController::DB().Update(row); }

}  // namespace Orvane::Game::Lumbrell::Hero
