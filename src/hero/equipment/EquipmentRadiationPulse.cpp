/*
 * Sends one wave at a time from the hero's place. Show() builds and arms the pulse before its clip
 * starts, and contacts then destroy bullets or pass the rest to Hit(). The armour and the bracer
 * share the single instance.
 */
#include "hero/equipment/EquipmentRadiationPulse.h"

#include "data/modes/HeroTypes.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/BattleLog.h"
#include "hero/equipment/Abilities.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentRadiationPulse, "Hero.EquipmentRadiationPulse");

void EquipmentRadiationPulse::Show(float atk) {
    constexpr float PushSeconds = 0.2f;
    // A call while a pulse exists is dropped, not saved for later, and its attack rate is lost.
    if (instance) return;
    const auto pulse = Make<EquipmentRadiationPulse>("EquipmentRadiationPulse");
    const float size = Abilities::Factor(Ability::PulseSize);
    // One ability gives both the greater size and the push; without it the push object is hidden
    // and atk_time is 0.
    const bool pushes = Abilities::Has(Ability::PulseSize);
    BattleLog::Info("播放了辐射脉冲...");
    pulse->SetPosition(PlayerController::Position());
    pulse->object->SetLocalScale({size, size, 1});
    pulse->pushoffObj->SetActive(pushes);
    pulse->weapon.type = HeroWeaponType::RadiationPulse;
    // The rate from the caller is multiplied by the damage ability here, so it shouldn't be
    // included beforehand.
    pulse->weapon.atk = atk * Abilities::Factor(Ability::PulseDamage);
    pulse->weapon.atk_time = pushes ? PushSeconds : 0;
    pulse->PlayAnimator("Play");
}

void EquipmentRadiationPulse::ContactEnter(const Contact &contact) {
    if (contact.other.Tag() == AppConstant::TagBullet) Destroy(contact.other.object);
    else Hit(contact.other);
}

}  // namespace Orvane::Game::Lumbrell::Hero
