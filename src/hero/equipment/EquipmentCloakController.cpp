/*
 * Answers kills and hits with the cloak's effects: a growing attack bonus, critical kinds, bombs
 * and circles. The bonus is kept in the instance, while the other effects are decided afresh at
 * each call.
 */
#include "hero/equipment/EquipmentCloakController.h"

#include <algorithm>

#include "engine/time.h"
#include "hero/data/BattleLog.h"
#include "hero/equipment/EquipmentBomb.h"
#include "hero/equipment/EquipmentRadiationCircle.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentCloakController, "Hero.EquipmentCloakController");

namespace {

using enum Ability;

constexpr float AttackStep = 0.03f, CircleSeconds = 3;
// Of the random numbers from 0 to 99, those below the first make a critical hit, and those between the others a circle.
constexpr int CriticalBelow = 6, CircleFrom = 5, CircleTo = 10;

}  // namespace

void EquipmentCloakController::Killed() {
    // Grows by 0.03 a call up to the ability's value: with a value of 0.1 it goes 0.03, 0.06,
    // 0.09, 0.1.
    if (instance) instance->atk_rate = std::min(AtkUpRate() + AttackStep, Abilities::Value(AttackByKills));
}

HurtType EquipmentCloakController::GetCriticalType() {
    const bool isCritical = Abilities::Has(CriticalKind) && Random::Range(0, 100) < CriticalBelow;
    // The ability's value is not an amount but the number of a HurtType.
    return isCritical ? HurtType(int(Abilities::Value(CriticalKind))) : HurtType::MonsterDamageNormal;
}

void EquipmentCloakController::Play(Vec3 place) {
    // The bomb doesn't depend on the draw below, so one kill can bring both a bomb and a circle.
    PlayBomb(place);
    if (!Abilities::Has(CircleByKill)) return;
    const int drawn = Random::Range(0, 100);
    // Both ends count, so 5 to 10 are six numbers, a chance of 6 in 100.
    if (drawn < CircleFrom || drawn > CircleTo) return BattleLog::Info("没有辐射圈:{0}", drawn);
    EquipmentRadiationCircle::Create(place, CircleSeconds, Abilities::Value(CircleByKill));
}

void EquipmentCloakController::PlayBomb(Vec3 place) {
    if (Abilities::Has(BombByKill)) EquipmentBomb::Play(place, Abilities::Value(BombByKill));
}

}  // namespace Orvane::Game::Lumbrell::Hero
