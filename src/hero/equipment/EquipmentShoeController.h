// The abilities of boots.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "hero/data/BlockTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentShoeController : public SceneSingleton<EquipmentShoeController> {
public:
    // Lets the effects run out, in battle time.
    void Frame() override;
    // A physics step of walking; enough of them heal or leave a circle.
    static void Walked();
    // A hit taken: answers what is left of its damage, and may raise the guard.
    static float Play(float damage, HeroBlockType attacker);
    // Every 200th kill begins a sprint.
    static void Killed();
    // A walking speed, with what the boots add just now.
    static float SpdAbility(float speed);
    // A kill raises the attack for a while.
    static void SetAtkUpAbility();
    // Whether that lasts.
    static bool AtkUpAbility() { return instance && instance->bBAtkUpLifetime > 0; }
    // The share that the extra reward takes off cooldowns.
    static float CdrRate();

private:
    // Leaves a circle where the hero stands.
    void HHAbility();

    // Seconds left of each effect.
    float bBBeAttackedLifeTime = 0, bBAtkUpLifetime = 0, yFSpdUpLifeTime = 0, hHSpdAbilityLifetime = 0;
    // Seconds walked since the last circle or heal.
    float moveTime = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
