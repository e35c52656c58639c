// The abilities of helmets.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentHelmetController : public SceneSingleton<EquipmentHelmetController> {
public:
    // The hero has come into the battle: raises the aura or the circle.
    static void Enable();
    // Every 200th kill shortens the cooldowns.
    static void Killed();
    // The share that has been taken off them.
    static float CdrRate() { return instance ? instance->cdr_rate : 0; }
    // An attack, raised while the extra reward lasts.
    static float GetAtkUpAbility(float attack);

private:
    float cdr_rate = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
