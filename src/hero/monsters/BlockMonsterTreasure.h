// A large monster that leaves a treasure box.
#pragma once

#include "hero/monsters/BaseMonster.h"

namespace Orvane::Game::Lumbrell::Hero {

// A carrier that waits to appear. Health and attack count when they are above 0.
struct TreasureBoxData {
    HeroBlockSubType tb_type{};
    float tb_hp = 0, tb_atk = 0;
};

class BlockMonsterTreasure : public BaseMonster {
public:
    // Joins the monsters that count against the cap.
    void FirstFrame() override;
    // Walks or recoils.
    void PhysicsStep() override;
    // Bounces off the hero.
    void ContactEnter(const Contact &contact) override;
    using BaseMonster::Display;
    // Appears with the numbers of its row.
    void Display(const TreasureBoxData &tbData);
    // Takes a hit as a boss does, with the cloak's factor.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
    // Leaves its box however it has died, and never an orb.
    void Clean(bool isExp, HurtType hurtType) override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
