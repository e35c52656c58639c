// The flight of everything that is shot. Nothing moves by physics: a flight is a tween, and hits at its end.
#pragma once

#include <functional>

#include "defence/board/BaseBlock.h"

namespace Orvane::Game::Lumbrell::Defence {

// Its picture has the tip on the left.
class Projectile : public Component {
public:
    using Arrival = std::function<void()>;

    // Flies in a straight line.
    void FlyStraight(Vec3 end, float seconds, Arrival arrived);
    // Flies along a curve whose middle is moved by `bend`.
    void FlyCurved(Vec3 end, Vec2 bend, float seconds, Arrival arrived);
    // Keeps the tip ahead on a curve.
    void Frame() override;

    // Whether it has a tip to turn.
    bool turns = true;
    // The target of its flight, and who shot it.
    Ref<BaseBlock> shootingObj, fromerObj;

    FIELDS(turns)

protected:
    // Flies as one of a volley of three, whose outer two swerve unless they are aimed directly, and hits the target.
    void FlyInVolley(int index, bool isDirectTo, float directSpeed, float attack, BlockPropType kind,
                     void (*recycle)(const Ref<Object> &));

private:
    // It does not turn any more.
    bool isDead = true;
    // Where it was a frame ago.
    Vec2 _pre;
};

// A bolt of the best crossbow's volley.
class CrossBowArrowBomb : public Projectile {
public:
    // Flies from where it stands and hits the target.
    void Shooting(int index, Vec3 start, const Ref<BaseBlock> &target, float attack, bool isDirectTo);
};

// A stone of the best stone cannon's volley.
class StoneBomb : public Projectile {
public:
    // Flies from where it stands and hits the target.
    void Shooting(int index, const Ref<BaseBlock> &target, float attack, bool isDirectTo);
};

}  // namespace Orvane::Game::Lumbrell::Defence
