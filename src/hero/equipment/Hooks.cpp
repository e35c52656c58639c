// The moments of a battle, and which pieces act at each.
#include <algorithm>
#include <array>

#include "data/modes/HeroTypes.h"
#include "hero/battle/AddHpType.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/BlockTypes.h"
#include "hero/data/DataHooks.h"
#include "hero/equipment/Abilities.h"
#include "hero/equipment/EquipmentArmourController.h"
#include "hero/equipment/EquipmentBomb.h"
#include "hero/equipment/EquipmentCloakController.h"
#include "hero/equipment/EquipmentExtraReward.h"
#include "hero/equipment/EquipmentFistController.h"
#include "hero/equipment/EquipmentHelmetController.h"
#include "hero/equipment/EquipmentShield.h"
#include "hero/equipment/EquipmentShoeController.h"
#include "hero/equipment/EquipmentSpeedDown.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using Helmet = EquipmentHelmetController;
using Cloak = EquipmentCloakController;
using Armour = EquipmentArmourController;
using Fist = EquipmentFistController;
using Shoe = EquipmentShoeController;

// The run's kills have reached a multiple of 200.
void Killed() {
    Fist::Killed();
    Armour::Killed();
    Shoe::Killed();
    Helmet::Killed();
    Cloak::Killed();
}

// A treasure carrier has died.
void PlayExtraReward() {
    using enum Ability;
    // Stands outside the test below, so it is called for each carrier, with or without a reward
    // ability.
    Fist::PlayShockShield();
    // One of the four is enough, and several still lead to a single Show; with none of them no
    // reward appears.
    if (std::ranges::any_of(std::array{EternalShield, RewardHeal, RewardAttack, RewardSpeed}, Abilities::Has))
        EquipmentExtraReward::Show();
}

// Something has been killed; what an effect kills raises no further effect.
void TargetKilled(HeroWeaponType weapon, HeroBlockType, Vec3 place) {
    // The comparison leans on the order of the enum: values up to and including Empty leave the
    // cloak out.
    if (weapon > HeroWeaponType::Empty) Cloak::Play(place);
    Shoe::SetAtkUpAbility();
}

// Takes a hit through armour, bracer and boots, and ends the extra reward.
float DamageTaken(float damage, HeroBlockType attacker, HeroBlockSubType) {
    // The innermost call goes first, and each piece works on what the one before has left: if the
    // armour made 100 into 80, the bracer would start from 80.
    const float left = Shoe::Play(Fist::Play(Armour::Play(damage, attacker)), attacker);
    // The damage is worked out before this, so closing the reward cannot change the hit that ends
    // it.
    EquipmentExtraReward::Close();
    return left;
}

// The legendary blade heals with every swing that touches something.
void BladeTouched() {
    if (Abilities::Has(Ability::BladeHeal))
        PlayerController::AddCurHP(AddHpType::WeaponYYD, Abilities::Value(Ability::BladeHeal));
}

}  // namespace

// A handler is named directly where its signature fits the hook; a lambda drops, fixes or combines
// arguments where it does not.
FILL(AbilityHooks::avatarEntered, Helmet::Enable);
// The boots change the speed first, and the bracer starts from their answer.
FILL(AbilityHooks::walkingSpeed, [](float speed) { return Fist::SpdAbility(Shoe::SpdAbility(speed)); });
FILL(AbilityHooks::walked, Shoe::Walked);
FILL(AbilityHooks::chickenEaten, Fist::RcvrOrSpdAbility);
// The kind of healing is dropped here: the pulse goes by the amount alone.
FILL(AbilityHooks::healed, [](AddHpType, float amount) { Fist::PlayRadiationPulse(amount); });

FILL(AbilityHooks::isKO, Cloak::IsKO);
FILL(AbilityHooks::targetKilled, TargetKilled);
FILL(AbilityHooks::bossKilled, Cloak::PlayBomb);
FILL(AbilityHooks::bossUpDamage, Cloak::BossUpDamageAbility);
FILL(AbilityHooks::carrierKilled, PlayExtraReward);
FILL(AbilityHooks::bladeTouched, BladeTouched);

FILL(AbilityHooks::isInvincible, EquipmentShield::IsInvincible);
FILL(AbilityHooks::isLongDefenseShield, EquipmentShieldFistJE::IsLongDefenseShield);
FILL(AbilityHooks::damageTaken, DamageTaken);
FILL(AbilityHooks::raiseInvincibleShield,
     [](float time) { EquipmentShield::Play(ShieldType::InvincibleShield, time); });
FILL(AbilityHooks::useRevive, Armour::IsRevive);

FILL(AbilityHooks::isFirstBuffPowerUp, [] { return Abilities::Has(Ability::FirstBuff); });
FILL(AbilityHooks::isLastBuffPowerUp, [] { return Abilities::Has(Ability::LastBuff); });
// Without an aura, or with a range of 1 or less, SetAr changes nothing. A range of 1.5 scales the
// aura to 1.5, which takes its default radius from 3 to 4.5.
FILL(AbilityHooks::rangeChanged, EquipmentSpeedDown::SetAr);
FILL(AbilityHooks::createBomb, EquipmentBomb::Create);

FILL(StatHooks::killed, Killed);
// The two shares are added, not compounded: 0.1 and 0.2 give 0.3.
FILL(StatHooks::cdrRate, [] { return Helmet::CdrRate() + Shoe::CdrRate(); });
FILL(StatHooks::rcvrRate, [] { return Abilities::Value(Ability::HealRate) + Fist::ZHRcvrAbility(); });
FILL(StatHooks::cloakAtkUpRate, Cloak::AtkUpRate);
FILL(StatHooks::helmetAtkUp, Helmet::GetAtkUpAbility);
FILL(StatHooks::isShoeAtkUp, Shoe::AtkUpAbility);
FILL(StatHooks::isSuperMan, EquipmentShieldFistYH::SuperManAbility);
FILL(StatHooks::cloakCriticalType, Cloak::GetCriticalType);

}  // namespace Orvane::Game::Lumbrell::Hero
