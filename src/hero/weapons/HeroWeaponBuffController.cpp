/*
 * Turns a picked or raised buff into its effect on the run. Show finds the type in the Buffs
 * table, whose entry names the column to read from the buff's row and the function that applies
 * the value. Between the two steps GetWeaponBuffUp may strengthen the value by the buff's place in
 * the run. The purse, BUFF_QD, has no entry and is sent on to WeaponBuffQDController before the
 * search.
 */
#include "hero/weapons/HeroWeaponBuffController.h"

#include <algorithm>

#include "foundation/util/AppConstant.h"
#include "foundation/util/Logs.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/weapons/WeaponPicks.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using enum HeroWeaponType;

constexpr float PowerUp = 1.3f;

// Raises the full health, and heals so that the same share of it is left.
void SetHealthRate(float rate) {
    // The share must be read before the modifier changes, because the full health changes with it.
    const float share = PlayerController::GetHpProgressValue();
    HeroUserHelper::modifiers.hp = rate;
    // With 50 of 100 health left and a new full health of 120, this adds 0.5 * 120 - 50 = 10, so
    // half is left again.
    PlayerController::AddCurHP(AddHpType::WeaponBuffXD, share * HeroUserHelper::GetHp() - HeroUser::CurrentHp());
}

// Heals a share of the full health, once.
void Heal(float share) { PlayerController::AddCurHP(AddHpType::WeaponBuffRS, share); }

// The row's rate is one of area, the modifier one of radius.
void SetAreaRate(float rate) {
    // Area grows with the square of the radius: a rate of 0.44 gives sqrt(1.44) - 1 = 0.2, and a
    // radius of 1.2 covers 1.44 times the area.
    HeroUserHelper::modifiers.ar = std::sqrt(1 + rate) - 1;
    AbilityHooks::rangeChanged();
}

// Reads a column of a buff's row.
template <auto column> float Column(const HeroWeapon &row) { return float(row.*column); }

// Assigns one of the run's modifiers; those that count drop the fraction.
template <auto modifier> void Assign(float value) {
    // For an integral field the cast cuts off the fraction, so a 2 strengthened to 2.6 is stored
    // as 2 again.
    auto &field = HeroUserHelper::modifiers.*modifier;
    field = static_cast<std::remove_reference_t<decltype(field)>>(value);
}

struct Buff {
    HeroWeaponType type;
    float (*read)(const HeroWeapon &);
    void (*apply)(float);
};

using Modifiers = HeroUserHelper::Modifiers;
// The search goes by type, so the order of entries is free. Two buffs may read the same column and
// differ only in what they apply, as BUFF_XL and BUFF_ZX do with spd.
constexpr Buff Buffs[] = {
    {BUFF_HW, Column<&HeroWeapon::atk>, Assign<&Modifiers::atk>},
    {BUFF_XWJ, Column<&HeroWeapon::def>, Assign<&Modifiers::def>},
    {BUFF_XD, Column<&HeroWeapon::hp>, SetHealthRate},
    {BUFF_RS, Column<&HeroWeapon::rcvr>, Heal},
    {BUFF_QT, Column<&HeroWeapon::ar>, SetAreaRate},
    {BUFF_XL, Column<&HeroWeapon::spd>, Assign<&Modifiers::spd>},
    {BUFF_HJ, Column<&HeroWeapon::td>, Assign<&Modifiers::td>},
    {BUFF_JZ, Column<&HeroWeapon::bn>, Assign<&Modifiers::bn>},
    {BUFF_ZX, Column<&HeroWeapon::spd>, HeroUserHelper::SetPlayerSpd},
    {BUFF_DG, Column<&HeroWeapon::pus>, Assign<&Modifiers::pus>},
    {BUFF_DJ, Column<&HeroWeapon::exp>, Assign<&Modifiers::exp>},
    {BUFF_MJ, Column<&HeroWeapon::re>, HeroUserHelper::SetRe},
    {BUFF_ZG, Column<&HeroWeapon::bp>, Assign<&Modifiers::bp>},
    {BUFF_XZ, Column<&HeroWeapon::crit>, Assign<&Modifiers::crit>},
    {BUFF_YP, Column<&HeroWeapon::cd>, Assign<&Modifiers::cdr>},
    {BUFF_JZD, Column<&HeroWeapon::exp>, Assign<&Modifiers::gdc>},
};

}  // namespace

void HeroWeaponBuffController::Show(const HeroWeaponUsed &weaponUsed) {
    if (weaponUsed.type == BUFF_QD) return WeaponBuffQDController::Show();
    const Buff *const buff = std::ranges::find(Buffs, weaponUsed.type, &Buff::type);
    // A type without an entry yields the end of the table, which must not be dereferenced below.
    if (buff == std::end(Buffs)) return Logs::Error(" ItemViewHeroWeapon 错误武器类型...");
    // A level without a row applies nothing.
    if (const WeaponRow row = HeroWeapon::GetHeroWeapon(weaponUsed.type, weaponUsed.level_type))
        buff->apply(GetWeaponBuffUp(weaponUsed.index, buff->read(*row)));
}

// The index stays at its default of 0, so the value does not count as that of the first buff.
void HeroWeaponBuffController::Play(HeroWeaponType type, HeroWeaponLevelType weaponLevelType) {
    Show({.level_type = weaponLevelType, .type = type});
}

float HeroWeaponBuffController::GetWeaponBuffUp(int index, float value) {
    // A value of 10 becomes 13. The factor is applied once even if both conditions hold.
    const bool isFirst = index == 1 && AbilityHooks::isFirstBuffPowerUp();
    const bool isLast = index == WeaponPicks::MostHeld && AbilityHooks::isLastBuffPowerUp();
    return isFirst || isLast ? value * PowerUp : value;
}

// The sum is a constant, so neither the level nor GetWeaponBuffUp has a say in it.
void WeaponBuffQDController::Show(const Ref<Object> &target) {
    BattleLog::Info("被动增加:{0}", AppConstant::BuffQDGold);
    DroppedController::AddDroppedValue({BlockPropType::MainGold, AppConstant::BuffQDGold});
    ScreenHooks::displayGold(target ? target->Position() : PlayerController::Position());
}

}  // namespace Orvane::Game::Lumbrell::Hero
