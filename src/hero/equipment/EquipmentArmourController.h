// The abilities of armour.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "hero/data/BlockTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentArmourController : public SceneSingleton<EquipmentArmourController> {
public:
    // Cools the pulse down, and heals while the extra reward lasts.
    void Frame() override;
    // A hit taken: answers what is left of its damage, and may send a pulse.
    static float Play(float damage, HeroBlockType attacker);
    // Uses up the battle's one revive: the share of health that it gives, or 0.
    static float IsRevive();
    // Every 200th kill heals.
    static void Killed();

private:
    // Weakens the first shots of a battle, each less than the one before.
    float WeakenShot(float damage);
    // Sends a pulse, unless the last one was too recent.
    void Pulse();

    float attackTime = 0, rcvrLifeTime = 0;
    int beHitNum = 0, reviveNum = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
