// The walker: runs at the hero, and slides away when it is killed.
#pragma once

#include "hero/monsters/BaseMonster.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockMonster : public BaseMonster {
public:
    // Walks or recoils.
    void PhysicsStep() override;
    using BaseMonster::Display;
    // A fast one also takes faster steps.
    void Display() override;
    // Recoils from a hit, or begins to die.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;

    // The hits that it has received.
    int beAttackNum = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
