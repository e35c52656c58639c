// The abilities of bracers.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentFistController : public SceneSingleton<EquipmentFistController> {
public:
    // What is left of a hit's damage.
    static float Play(float damage);
    // A heal of this amount sends a pulse.
    static void PlayRadiationPulse(float amount);
    // A walking speed, with what the bracer adds just now.
    static float SpdAbility(float speed);
    // A chicken leg raises heals and speed for the rest of the battle.
    static void RcvrOrSpdAbility();
    // What that has added to the multiplier of heals.
    static float ZHRcvrAbility() { return instance ? instance->rcvrValue : 0; }
    // A carrier's death raises the eternal shield.
    static void PlayShockShield();
    // Every 200th kill raises the crocodile's shield.
    static void Killed();

private:
    float rcvrValue = 0, spdValue = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
