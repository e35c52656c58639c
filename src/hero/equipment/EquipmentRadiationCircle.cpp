/*
 * Makes damaging circles of two sorts from one builder. Display() sets place, size and attack;
 * Create() then turns the circle into a timed one, while Show() leaves it following the hero.
 * Frame() closes only the timed sort.
 */
#include "hero/equipment/EquipmentRadiationCircle.h"

#include "data/modes/HeroTypes.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerController.h"
#include "hero/equipment/Abilities.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentRadiationCircle, "Hero.EquipmentRadiationCircle");

Ref<EquipmentRadiationCircle> EquipmentRadiationCircle::Display(Vec3 place, float atk) {
    const auto circle = Make<EquipmentRadiationCircle>("EquipmentRadiationCircle");
    const float size = Abilities::Factor(Ability::CircleSize);
    circle->SetPosition(place.xy());
    circle->object->SetLocalScale({size, size, 1});
    // Scales the caller's attack once, here, so callers pass it without this factor: 2 with a
    // factor of 1.5 becomes 3.
    circle->weapon.atk = atk * Abilities::Factor(Ability::CircleDamage);
    return circle;
}

void EquipmentRadiationCircle::Create(Vec3 place, float lifeTime, float atk) {
    const Ref<EquipmentRadiationCircle> circle = Display(place, atk);
    circle->isFollowed = false;
    circle->lifeTime = lifeTime;
    circle->weapon.type = HeroWeaponType::RadiationCircle;
}

// Doesn't look for an earlier circle, so a second call would add a second one.
void EquipmentRadiationCircle::Show(float atk) { Display(PlayerController::Position(), atk); }

void EquipmentRadiationCircle::Frame() {
    // Time stands still while the battle isn't running, so a circle of 3 seconds lasts for 3
    // seconds of fighting.
    if (isFollowed || !BattleStatus::IsRunning()) return;
    lifeTime -= Time::Delta();
    if (lifeTime <= 0) OnClose();
}

void EquipmentRadiationCircle::ContactEnter(const Contact &contact) {
    if (contact.other.Tag() != AppConstant::TagBullet) Hit(contact.other);
}

}  // namespace Orvane::Game::Lumbrell::Hero
