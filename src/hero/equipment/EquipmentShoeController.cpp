/*
 * Runs shoe abilities on four countdowns and a walking clock. Kills, hits and laid circles set a
 * countdown, Frame() lowers it while the battle runs, and the damage and speed methods ask whether
 * it is still above 0. Walked() adds up walking time and spends it on circles or heals.
 */
#include "hero/equipment/EquipmentShoeController.h"

#include <algorithm>

#include "engine/time.h"
#include "hero/battle/AddHpType.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerController.h"
#include "hero/equipment/Abilities.h"
#include "hero/equipment/EquipmentExtraReward.h"
#include "hero/equipment/EquipmentRadiationCircle.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentShoeController, "Hero.EquipmentShoeController");

namespace {

using enum Ability;

// Seconds of walking for a circle and for a heal.
constexpr float CircleWalk = 4, HealWalk = 3;
constexpr float CircleSeconds = 3, CircleSpeedSeconds = 2, SprintSeconds = 5, GuardSeconds = 3, AttackSeconds = 3;

}  // namespace

void EquipmentShoeController::Frame() {
    if (!BattleStatus::IsRunning()) return;
    // Pointers let the loop change the fields themselves; the clamp makes 0 the resting value.
    for (float *left : {&bBBeAttackedLifeTime, &bBAtkUpLifetime, &yFSpdUpLifeTime, &hHSpdAbilityLifetime})
        *left = std::max(*left - Time::Delta(), 0.f);
}

void EquipmentShoeController::Walked() {
    const bool leavesCircles = Abilities::Has(CircleByWalking);
    if (!leavesCircles && !Abilities::Has(HealByWalking)) return;
    // Adds a frame's time per call, so call it once for each frame of walking. Standing still
    // doesn't clear the sum, and short walks add up.
    instance->moveTime += Time::Delta();
    if (instance->moveTime < (leavesCircles ? CircleWalk : HealWalk)) return;
    instance->moveTime = 0;
    // Circles come first: with both abilities the heal isn't given, as they share one clock.
    if (leavesCircles) instance->HHAbility();
    else PlayerController::AddCurHP(AddHpType::EquipmentRcvrAbility, Abilities::Value(HealByWalking));
}

void EquipmentShoeController::HHAbility() {
    EquipmentRadiationCircle::Create(PlayerController::Position(), CircleSeconds, Abilities::Value(CircleByWalking));
    hHSpdAbilityLifetime = CircleSpeedSeconds;
}

float EquipmentShoeController::Play(float damage, HeroBlockType attacker) {
    // During a sprint bullets do nothing and other hits are reduced. Returning here also leaves
    // the guard below untouched, neither used nor started.
    if (Abilities::Has(SprintGuard) && instance->yFSpdUpLifeTime > 0)
        return attacker == HeroBlockType::MonsterBullet ? 0 : damage * Abilities::Value(SprintGuard);
    if (!Abilities::Has(GuardByHit)) return damage;
    // A guarded hit doesn't renew the time. With value 0.5, hits of 10 at 0, 1, 2 and 3.5 seconds
    // cost 10, 5, 5 and 10.
    if (instance->bBBeAttackedLifeTime > 0) return damage * Abilities::Value(GuardByHit);
    instance->bBBeAttackedLifeTime = GuardSeconds;
    return damage;
}

void EquipmentShoeController::Killed() {
    // Sets the time back to 5 seconds and doesn't add to it. The same countdown serves the guard
    // in Play() and the speed in SpdAbility().
    if (Abilities::Has(SprintByKills)) instance->yFSpdUpLifeTime = SprintSeconds;
}

float EquipmentShoeController::SpdAbility(float speed) {
    if (!instance) return speed;
    // Flat amounts are added before the factors and so are multiplied too: 4 plus 1 at a factor of
    // 1.2 gives 6.
    speed += Abilities::Value(FlatSpeed);
    if (instance->hHSpdAbilityLifetime > 0) speed += Abilities::Value(CircleSpeed);
    return speed * Abilities::Factor(RewardSpeed, EquipmentExtraReward::IsExtraReward()) *
           Abilities::Factor(SprintByKills, instance->yFSpdUpLifeTime > 0);
}

void EquipmentShoeController::SetAtkUpAbility() {
    if (Abilities::Has(AttackByKill)) instance->bBAtkUpLifetime = AttackSeconds;
}

float EquipmentShoeController::CdrRate() {
    return EquipmentExtraReward::IsExtraReward() ? Abilities::Value(RewardCooldown) : 0;
}

}  // namespace Orvane::Game::Lumbrell::Hero
