/*
 * Applies bracer abilities to damage, speed, heals and shields. Chicken legs build up two bonuses
 * in the instance, which last as long as it does; the remaining effects are worked out from the
 * hero's health and the shields at the time of the call.
 */
#include "hero/equipment/EquipmentFistController.h"

#include <algorithm>

#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUser.h"
#include "hero/equipment/Abilities.h"
#include "hero/equipment/EquipmentRadiationPulse.h"
#include "hero/equipment/EquipmentShield.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentFistController, "Hero.EquipmentFistController");

namespace {

using enum Ability;

constexpr float HalfHealth = 0.5f, ChickenStep = 0.05f;

}  // namespace

float EquipmentFistController::Play(float damage) {
    // Strictly below half health, while the speed bonus in SpdAbility() needs strictly more; at
    // exactly half neither condition holds.
    return damage * Abilities::Factor(WoundedGuard, PlayerController::GetHpProgressValue() < HalfHealth);
}

void EquipmentFistController::PlayRadiationPulse(float amount) {
    if (Abilities::Has(PulseByHeal))
        EquipmentRadiationPulse::Show(amount / HeroUser::BaseAtkValue() * Abilities::Value(PulseByHeal));
}

float EquipmentFistController::SpdAbility(float speed) {
    if (!instance) return speed;
    return speed * (1 + instance->spdValue) * Abilities::Factor(SuperMan, EquipmentShieldFistYH::SuperManAbility()) *
           Abilities::Factor(HealthySpeed, PlayerController::GetHpProgressValue() > HalfHealth);
}

void EquipmentFistController::RcvrOrSpdAbility() {
    if (!instance) return;
    // Each bonus has its own cap, so one can stop while the other still grows.
    instance->rcvrValue = std::min(instance->rcvrValue + ChickenStep, Abilities::Value(HealByChicken));
    instance->spdValue = std::min(instance->spdValue + ChickenStep, Abilities::Value(SpeedByChicken));
}

void EquipmentFistController::PlayShockShield() {
    // The 0 seconds do no harm, as a ShockShield waits for a contact and its time isn't counted.
    if (Abilities::Has(EternalShield)) EquipmentShieldFistYH::Play(ShieldType::ShockShield, 0);
}

void EquipmentFistController::Killed() {
    // The value is the number of a ShieldType. With 0 seconds it should be one that waits for a
    // contact, since a LongDefenseShield would close in its first counted frame.
    if (Abilities::Has(ShieldByKills)) EquipmentShieldFistJE::Play(ShieldType(int(Abilities::Value(ShieldByKills))), 0);
}

}  // namespace Orvane::Game::Lumbrell::Hero
