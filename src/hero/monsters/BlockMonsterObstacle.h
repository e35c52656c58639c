// A soldier of a ring. It stands, or breathes out and in with the others, and may throw spears.
#pragma once

#include "hero/monsters/BaseMonster.h"
#include "hero/monsters/FormationMonster.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockMonsterObstacle : public BaseMonster {
public:
    // Targets the middle of its ring.
    void FirstFrame() override;
    // Keeps its post against any push, and throws when it is time. Without its ring it is a straggler like any other.
    void PhysicsStep() override;
    using BaseMonster::Display;
    // Takes its post: an inner and an outer point, measured from the middle of the ring.
    void Display(const FormationMonster &formation, Vec2 inner, Vec2 outer);
    // Takes a hit; its death leaves no orb.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
    // Its clip lets the spear go.
    void OnShooting();

    // Seconds of one way of a breath; until its next throw; until it leaves a ring that has broken up.
    float time = 10, shootingTime = 10, diedTime = 60;
    bool isShooting = false, isScale = false;
    Vec2 v3posIn, v3posOut;
    BlockFormationType formation_type{};

    METHODS(OnShooting)

private:
    // The seconds from one throw to the next.
    float ShootingInterval() const;
    // Moves along its way out and in, and throws on coming back.
    void Breathe();

    // Seconds since it last left the inner point.
    float scaleTime = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
