// The abilities of cloaks.
#pragma once

#include "foundation/assets/HurtType.h"
#include "foundation/ui/SceneSingleton.h"
#include "hero/equipment/Abilities.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentCloakController : public SceneSingleton<EquipmentCloakController> {
public:
    // Every 200th kill raises the attack.
    static void Killed();
    // The share by which it has risen.
    static float AtkUpRate() { return instance ? instance->atk_rate : 0; }
    // Draws the kind of a hit at random.
    static HurtType GetCriticalType();
    // Draws whether a hit knocks its target out.
    static bool IsKO() { return Abilities::Draw(Ability::KnockOut); }
    // The factor of damage to bosses and treasure carriers.
    static float BossUpDamageAbility() { return Abilities::Factor(Ability::BossDamage); }
    // A weapon has killed at a place: a circle with luck, or a bomb.
    static void Play(Vec3 place);
    // The bomb alone.
    static void PlayBomb(Vec3 place);

private:
    float atk_rate = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
