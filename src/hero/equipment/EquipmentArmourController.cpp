/*
 * Turns armour abilities into effects on damage, healing and revival. Incoming damage passes
 * through Play(), which may send a pulse and then weakens bullets by a share that shrinks with
 * each one. Frame() runs the timers for the pulse and the reward heal, and both stand still while
 * the battle isn't running. The static methods use the scene's instance without a check, so it
 * must exist once an ability is held.
 */
#include "hero/equipment/EquipmentArmourController.h"

#include <algorithm>

#include "engine/time.h"
#include "hero/battle/AddHpType.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/equipment/Abilities.h"
#include "hero/equipment/EquipmentExtraReward.h"
#include "hero/equipment/EquipmentRadiationPulse.h"
#include "hero/equipment/EquipmentWindstorm.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentArmourController, "Hero.EquipmentArmourController");

namespace {

using enum Ability;

constexpr float PulseSeconds = 4;
// From this attack on only so many pulses in a hundred are strong, and the others have this rate.
constexpr float StrongHero = 2000, WeakPulse = 1.5f;
constexpr int StrongPulses = 25;

}  // namespace

void EquipmentArmourController::Frame() {
    if (!BattleStatus::IsRunning()) return;
    attackTime -= Time::Delta();
    if (!Abilities::Has(RewardHeal) || !EquipmentExtraReward::IsExtraReward()) return;
    // Counts only during the extra reward and isn't cleared when that ends, so a part of the
    // interval carries over to the next reward.
    rcvrLifeTime += Time::Delta();
    if (rcvrLifeTime < Abilities::Value(RewardHealSeconds)) return;
    rcvrLifeTime = 0;
    PlayerController::AddCurHP(AddHpType::EquipmentRcvrAbility, Abilities::Value(RewardHeal));
}

float EquipmentArmourController::Play(float damage, HeroBlockType attacker) {
    // Comes before the guard, so a hit can send a pulse whatever is left of its damage.
    if (Abilities::Has(PulseByHit)) instance->Pulse();
    if (!Abilities::Has(BulletGuard)) return damage;
    if (attacker == HeroBlockType::MonsterBullet) return instance->WeakenShot(damage);
    BattleLog::Info("不是子弹:{0} 受伤害:{1}", EnumName(attacker), damage);
    return damage;
}

float EquipmentArmourController::WeakenShot(float damage) {
    // With a guard value of 10 the first bullet loses all its damage, the second 90% (50 becomes
    // 5), and from the eleventh on the share stays at 0.
    const float share = std::max(1 - float(beHitNum) / Abilities::Value(BulletGuard), 0.f);
    const float reduction = std::max(share * damage, 0.f);
    // A bullet without damage, or one past the guard's reach, raises no storm.
    const bool storms = reduction > 0 && Abilities::Has(Windstorm);
    if (storms) EquipmentWindstorm::Get()->Play();
    BattleLog::Info("被子弹攻击次数:{0} ->减伤{1} ->实际伤害: ({2:N1}) {3} ", beHitNum, reduction, damage - reduction,
                    storms ? "(风暴)" : "");
    // Raised after the share is worked out, so that the first bullet counts as number 0.
    ++beHitNum;
    return damage - reduction;
}

void EquipmentArmourController::Pulse() {
    if (attackTime > 0) return;
    // The wait starts even if Show() then drops the pulse because another is still there.
    attackTime = PulseSeconds;
    const bool isStrong = HeroUser::BaseAtkValue() < StrongHero || Random::Range(0, 100) < StrongPulses;
    EquipmentRadiationPulse::Show(isStrong ? Abilities::Value(PulseByHit) : WeakPulse);
}

// Despite its name this changes state: a successful call spends the revive and adds the same boost
// to attack and speed, so call it only when the hero is really to be revived.
float EquipmentArmourController::IsRevive() {
    if (!Abilities::Has(Revive) || instance->reviveNum > 0) return 0;
    ++instance->reviveNum;
    HeroUserHelper::modifiers.atk += Abilities::Value(ReviveBoost);
    HeroUserHelper::SetPlayerSpd(HeroUserHelper::PlayerSpd() + Abilities::Value(ReviveBoost));
    return Abilities::Value(Revive);
}

// Keeps no count of kills: each call heals, so the caller decides which kills matter.
void EquipmentArmourController::Killed() {
    if (Abilities::Has(HealByKills))
        PlayerController::AddCurHP(AddHpType::EquipmentRcvrAbility, Abilities::Value(HealByKills));
}

}  // namespace Orvane::Game::Lumbrell::Hero
