#include "hero/equipment/EquipmentHelmetController.h"

#include <algorithm>

#include "hero/data/BattleLog.h"
#include "hero/equipment/Abilities.h"
#include "hero/equipment/EquipmentExtraReward.h"
#include "hero/equipment/EquipmentRadiationCircle.h"
#include "hero/equipment/EquipmentSpeedDown.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentHelmetController, "Hero.EquipmentHelmetController");

using enum Ability;

void EquipmentHelmetController::Enable() {
    if (Abilities::Has(SlowingAura)) EquipmentSpeedDown::Show(Abilities::Value(SlowingAura) > 1);
    if (Abilities::Has(FollowingCircle)) EquipmentRadiationCircle::Show(Abilities::Value(FollowingCircle));
}

void EquipmentHelmetController::Killed() {
    constexpr float Step = 0.02f;
    if (!Abilities::Has(CooldownByKills)) return;
    BattleLog::Info("君主头盔'冷却缩减'+2 cdr_rate：{0}", CdrRate() * 100);
    instance->cdr_rate = std::min(CdrRate() + Step, Abilities::Value(CooldownByKills));
}

float EquipmentHelmetController::GetAtkUpAbility(float attack) {
    const float factor = Abilities::Factor(RewardAttack, EquipmentExtraReward::IsExtraReward());
    if (factor > 1) BattleLog::Info("圣洁头盔+{0:N0}%", (factor - 1) * 100);
    return attack * factor;
}

}  // namespace Orvane::Game::Lumbrell::Hero
