/*
 * Applies helmet abilities at three moments: on entering the battle it raises auras, on chosen
 * kills it adds to the cooldown cut, and when an attack is worked out it applies the reward bonus.
 * The cut alone is stored, in the instance.
 */
#include "hero/equipment/EquipmentHelmetController.h"

#include <algorithm>

#include "hero/data/BattleLog.h"
#include "hero/data/HeroUser.h"
#include "hero/equipment/Abilities.h"
#include "hero/equipment/EquipmentExtraReward.h"
#include "hero/equipment/EquipmentRadiationCircle.h"
#include "hero/equipment/EquipmentSpeedDown.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentHelmetController, "Hero.EquipmentHelmetController");

namespace {

using enum Ability;

constexpr float PerCent = 100;

}  // namespace

void EquipmentHelmetController::Enable() {
    // The value only chooses between two forms of the aura, by whether it is above 1.
    if (Abilities::Has(SlowingAura)) EquipmentSpeedDown::Show(Abilities::Value(SlowingAura) > 1);
    if (Abilities::Has(FollowingCircle)) EquipmentRadiationCircle::Show(Abilities::Value(FollowingCircle));
}

void EquipmentHelmetController::Killed() {
    constexpr float Step = 0.02f;
    if (!Abilities::Has(CooldownByKills)) return;
    // Logged before the step is added, so it shows the old rate.
    BattleLog::Info("君主头盔'冷却缩减'+2 cdr_rate：{0}", CdrRate() * PerCent);
    // With a cap of 0.05 the calls give 0.02, 0.04 and then 0.05.
    instance->cdr_rate = std::min(CdrRate() + Step, Abilities::Value(CooldownByKills));
}

float EquipmentHelmetController::GetAtkUpAbility(float attack) {
    const float factor = Abilities::Factor(RewardAttack, EquipmentExtraReward::IsExtraReward());
    // Asking whether the log is shown spares the lookup of the helmet on ordinary calls. A factor
    // above 1 is taken to mean that one is worn, which value() needs.
    if (factor > 1 && BattleLog::isShown) {
        const BlockPropType helmet = HeroUser::GetEquipment(BlockPropType::EquipmentHelmetStart).value().type;
        BattleLog::Info("{0}-圣洁头盔+{1:N0}%", EnumName(helmet), (factor - 1) * PerCent);
    }
    return attack * factor;
}

}  // namespace Orvane::Game::Lumbrell::Hero
