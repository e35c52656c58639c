// An arrow of the camp's archers, which the kung-fu skills may also shoot back.
#pragma once

#include "defence/units/Projectile.h"

namespace Orvane::Game::Lumbrell::Defence {

class ArrowBomb : public Projectile {
public:
    // Where an enemy's arrow ends, seen from its target, while a skill is in force.
    static constexpr Vec3 Deflection{-1.5f, 1};

    // Flies to about the target, far ones in a high arc. What an enemy's shot does there, the skills decide.
    void Shooting(const Ref<BaseBlock> &target, const Ref<BaseBlock> &fromer, bool isShooter, bool isShieldShooter,
                  float atk);
    // A defender's fast, straight shot.
    void Shooting(const Ref<BaseBlock> &target, float atk);
    // Ends a defender's shot: it bursts, hurts the target and goes back to the pool.
    void MoveCompleted(const Ref<BaseBlock> &target, Vec3 end, float atk);

    // A random place around a target's middle.
    static Vec3 Scatter();
    // Lets an arrow's small explosion be seen and heard.
    static void Burst(Vec3 place);
};

}  // namespace Orvane::Game::Lumbrell::Defence
