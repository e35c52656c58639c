// A bird, alone or carried by its flock.
#pragma once

#include "hero/monsters/BaseMonster.h"
#include "hero/monsters/FormationMonster.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockMonsterBird : public BaseMonster {
public:
    // Flies at the hero or recoils.
    void PhysicsStep() override;
    using BaseMonster::Display;
    // Appears with the numbers of its flock.
    void Display(const FormationMonster &formation);
    // Recoils from a hit, or dies at once.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
