/*
 * Turns the hero's stored values into the numbers of a battle by working in the run's modifiers,
 * the talents and the equipment's hooks. Walking speed and knock-back are kept between calls, so a
 * change to what they are made of shows only after they are worked out again; the other values are
 * made afresh at each call. An attack goes through buff, cloak and talent first, and meets the
 * helmet and the momentary factors last.
 */
#include "hero/data/HeroUserHelper.h"

#include <algorithm>

#include "engine/time.h"
#include "hero/data/BattleLog.h"
#include "hero/data/DataHooks.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using Talents = HeroDevelopmentMaster;

// What the talents bring.
constexpr float TalentRate = 0.05f, TalentCritical = 0.08f, TalentExperience = 1.1f;
constexpr float LeastCooldown = 0.66f, SuperManCooldown = 0.666f;
constexpr float SuperManFactor = 2, ShoeFactor = 1.2f;
// The knock-back of a hero whose row has less than 1.
constexpr float PlainRepel = 2;
// A kept speed below this counts as not worked out yet.
constexpr float LeastSpeed = 0.05f;

// An attack raised by the buff, the cloak and the talent.
float Raised(float attack) {
    // The raises compound: 100 with a buff of 0.2, a cloak rate of 0.1 and the talent becomes 120,
    // 132, then 138.6. A negative cloak rate counts as 0.
    attack *= 1 + HeroUserHelper::AtkRate();
    attack *= 1 + std::max(StatHooks::cloakAtkUpRate(), 0.f);
    return Talents::IsAttackUp() ? attack * (1 + TalentRate) : attack;
}

// What the super-man state and the shoes multiply an attack by just now.
float MomentaryFactor() {
    return (StatHooks::isSuperMan() ? SuperManFactor : 1) * (StatHooks::isShoeAtkUp() ? ShoeFactor : 1);
}

// Tells developers which bonuses a weapon's hit has.
void LogBonuses(HeroWeaponType weaponType) {
    const std::string weapon(EnumName(weaponType));
    if (Talents::IsAttackUp()) BattleLog::Info("{0}-技能伤害+5%", weapon);
    if (StatHooks::isSuperMan()) BattleLog::Info("{0}-超人状态攻击*2", weapon);
    if (StatHooks::isShoeAtkUp()) BattleLog::Info("{0}-战靴+20%", weapon);
}

}  // namespace

void HeroUserHelper::SetPlayerSpd(float rate) {
    modifiers.player_spd = rate;
    // RealPlayerSpd would go on answering the old speed, since it recalculates only below
    // LeastSpeed.
    ResetPlayerSpd();
}

void HeroUserHelper::SetRe(float value) {
    modifiers.re = value;
    // GetRealRe reuses whatever is above 0, so -1 makes it calculate again.
    realRepelEffect = -1;
}

void HeroUserHelper::Reset() {
    modifiers = {};
    realPlayerSpd = 0;
    realRepelEffect = -1;
}

float HeroUserHelper::Crit() { return modifiers.crit + HeroUser::Crit(); }
int HeroUserHelper::Bn() { return modifiers.bn + HeroUser::Bn(); }
int HeroUserHelper::Bp() { return modifiers.bp + HeroUser::Bp(); }
float HeroUserHelper::Bs() { return modifiers.bs + HeroUser::Bs(); }
float HeroUserHelper::Td() { return modifiers.td + HeroUser::Td(); }
float HeroUserHelper::Re() { return modifiers.re + HeroUser::Re(); }
float HeroUserHelper::Ar() { return modifiers.ar + HeroUser::Ar(); }
float HeroUserHelper::Exp() { return modifiers.exp + HeroUser::Exp(); }
float HeroUserHelper::Gdc() { return modifiers.gdc + HeroUser::Gdc(); }

float HeroUserHelper::CdrRate() {
    return modifiers.cdr + HeroUser::Cdr() + StatHooks::cdrRate() + (Talents::IsCoolDown() ? TalentRate : 0);
}

float HeroUserHelper::GetHp() { return HeroUser::BaseHpValue() * (1 + modifiers.hp); }
// The rate comes off before the flat defence: an attack of 50 with a rate of 0.1 and a defence of
// 8 costs 45 - 8 = 37.
float HeroUserHelper::GetRealDamage(float enemyAtk) { return (1 - DefRate()) * enemyAtk - HeroUser::Def(); }
float HeroUserHelper::GetRealDef() { return HeroUser::Def() * (1 + DefRate()); }
float HeroUserHelper::GetRealRcvr() { return StatHooks::rcvrRate() + 1 + Rcvr() + HeroUser::Rcvr(); }
float HeroUserHelper::GetRealExp() { return (1 + Exp()) * (Talents::IsExperienceUp() ? TalentExperience : 1); }
float HeroUserHelper::GetRealPus() { return (1 + modifiers.pus) * HeroUser::Pus(); }
// The rate doesn't raise the flat bonus: 4 with a rate of 0.25 and a bonus of 0.5 gives 5.5.
float HeroUserHelper::GetRealPlayerSpd() { return HeroUser::PlayerSpd() * (1 + PlayerSpd()) + HeroUser::PlayerSpdup(); }

float HeroUserHelper::RealPlayerSpd() {
    if (realPlayerSpd < LeastSpeed) ResetPlayerSpd();
    return realPlayerSpd;
}

float HeroUserHelper::GetRealAtk(HeroWeaponType weaponType, float rate) {
    if (BattleLog::isShown) LogBonuses(weaponType);
    // With a base of 200, a rate of 0.5, the talent, super-man state and shoes, and nothing from
    // buff, cloak or helmet, this is 105 * 2.4 = 252.
    return StatHooks::helmetAtkUp(Raised(HeroUser::BaseAtkValue() * rate)) * MomentaryFactor();
}

float HeroUserHelper::GetRealAtk() {
    return StatHooks::helmetAtkUp(Raised(HeroUser::BaseAtkValue()) * MomentaryFactor());
}

HurtType HeroUserHelper::GetCriticalType(float weaponCrit) {
    using enum HurtType;
    const float chance = Crit() + weaponCrit + (Talents::IsCritical() ? TalentCritical : 0);
    const HurtType drawn = Random::Range(0.f, 1.f) <= chance ? MonsterDamageCrit : MonsterDamageNormal;
    // The larger enum value wins, so the cloak can raise the drawn kind but never lower it; this
    // relies on the order of HurtType.
    const HurtType kind = std::max(drawn, StatHooks::cloakCriticalType());
    if (!Talents::IsHolyAttack()) return kind;
    return kind >= MonsterDamageCrit ? MonsterDamageCritMax20 : MonsterDamageCritMax10;
}

float HeroUserHelper::GetRealRe() {
    // A row with 0 and a modifier of 0.5 gives 2 * 1.5 = 3.
    if (realRepelEffect <= 0) realRepelEffect = (HeroUser::Re() < 1 ? PlainRepel : HeroUser::Re()) * (1 + Re());
    return realRepelEffect;
}

float HeroUserHelper::GetRealReByAttackTime() {
    realRepelEffect = 1 + Re();
    return realRepelEffect;
}

float HeroUserHelper::GetRealCd(float cd) {
    // A cooldown of 1 with a rate of 0.4 would be 0.6 and is held at 0.66. The super-man state
    // ignores both the weapon's cooldown and the rate.
    return StatHooks::isSuperMan() ? SuperManCooldown : std::max(LeastCooldown, (1 - CdrRate()) * cd);
}

float HeroUserHelper::GetRealBulletAr() { return Talents::IsWeaponUp() ? TalentRate : 0; }
float HeroUserHelper::GetRealBulletSpd() { return Talents::IsWeaponSpdUp() ? TalentRate : 0; }

}  // namespace Orvane::Game::Lumbrell::Hero
