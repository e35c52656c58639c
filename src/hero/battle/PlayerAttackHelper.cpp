/*
 * Turns a weapon's touch into damage. The collider form finds the block and passes it to the block
 * form, which deals with shots and formation groups itself. What is left goes to Strike, which
 * asks for the critical kind, hurts the target and reports kills through AbilityHooks. The
 * strongest kinds also start a routine on the scene's instance that goes on hitting after Strike
 * has returned. Both entries answer true only for a kill by the direct hit.
 */
#include "hero/battle/PlayerAttackHelper.h"

#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(PlayerAttackHelper, "Hero.PlayerAttackHelper");

namespace {

constexpr int FollowUpHits = 6;
constexpr float FollowUpSeconds = 0.2f;

// What a kind of hit does.
struct Critical {
    float factor = 1;
    bool followsUp = false;
};

// Looks a kind up.
Critical CriticalOf(HurtType kind) {
    // By kind, a plain damage of 10 becomes 20, 30, 100 or 200; a kind not named here leaves it at
    // 10.
    switch (kind) {
    case HurtType::MonsterDamageCrit: return {2};
    case HurtType::MonsterDamageCritUp: return {3, true};
    case HurtType::MonsterDamageCritMax10: return {10};
    case HurtType::MonsterDamageCritMax20: return {20, true};
    default: return {};
    }
}

// Whether a weapon knocks what monsters throw out of the air.
bool Parries(const HeroWeapon &weapon) {
    return weapon.type == HeroWeaponType::QLD || weapon.type == HeroWeaponType::YYD ||
           (weapon.type == HeroWeaponType::PGF && weapon.level_type > HeroWeaponLevelType::Level5);
}

}  // namespace

bool PlayerAttackHelper::OnWeaponAttack(const Collider &other, const HeroWeapon &weapon) {
    const Ref<BaseHeroBlock> target = BaseHeroBlock::Of(other);
    return target && OnWeaponAttack(*target, weapon);
}

bool PlayerAttackHelper::OnWeaponAttack(BaseHeroBlock &target, const HeroWeapon &weapon) {
    if (!BattleStatus::IsRunning()) return false;
    if (target.type == HeroBlockType::MonsterBullet) {
        if (Parries(weapon)) target.Clean(false, HurtType::Empty);
        return false;
    }
    if (target.type == HeroBlockType::MonsterFormationGroup) {
        target.Dismiss(true);
        return false;
    }
    return weapon.atk > 0 && Strike(target, weapon);
}

bool PlayerAttackHelper::Strike(BaseHeroBlock &target, const HeroWeapon &weapon) {
    const float plain = HeroUserHelper::GetRealAtk(weapon.type, weapon.atk);
    HurtType kind = HeroUserHelper::GetCriticalType(weapon.crit);
    const Critical critical = CriticalOf(kind);
    // The follow-up gets the damage from before the critical factor: 10 with factor 20 deals 200
    // now and up to six times 10 afterwards.
    if (critical.followsUp && instance) instance->Run(FollowUp(&target, plain));
    float damage = plain * critical.factor;
    const Vec3 place = target.Position();

    if (target.type == HeroBlockType::MonsterBoss) {
        if (!target.GetHurt(damage, weapon.atk_time, HurtType::Empty)) return false;
        if (weapon.type != HeroWeaponType::Bomb) AbilityHooks::bossKilled(place);
        return true;
    }
    // Adding the target's health makes the hit at least as large as what it has left.
    if (AbilityHooks::isKO()) {
        kind = HurtType::MonsterDamageKo;
        damage += target.hp;
    }
    const bool wasDead = target.isDeath;
    if (!target.GetHurt(damage, weapon.atk_time, kind)) return false;
    // A body that still slides away was killed once, however often it is hit.
    if (!wasDead) AbilityHooks::targetKilled(weapon.type, target.type, place);
    return true;
}

Routine PlayerAttackHelper::FollowUp(Ref<BaseHeroBlock> target, float damage) {
    for (int hit = 0; hit < FollowUpHits; ++hit) {
        co_await FollowUpSeconds;
        // A hit that falls due while the battle stands still is used up, not postponed.
        if (!BattleStatus::IsRunning()) continue;
        if (!target || target->GetHurt(damage, 0, HurtType::Empty)) co_return;
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
