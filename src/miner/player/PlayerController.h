// Turns swipes and taps into steps and blows. A blow lands when its clip says so.
#pragma once

#include <vector>

#include "engine/input.h"
#include "engine/physics.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class PlayerController : public Component {
public:
    ENUM_IN_CLASS(PlayerControlType, empty = -1, SwipeLeft = 0, SwipeRight = 1, SwipeUp = 2, SwipeDown = 3, TapLeft = 4,
                  TapRight = 5, TapUp = 6, TapDown = 7)

    static Ref<PlayerController> Instance();

    // The side of the last tap.
    bool isLeft = true;
    // Where the running swipe began, in the world.
    Vec2 swipeStart;
    std::vector<PlayerControlType> listPlayerControlLog;

    void Created() override { instance = this; }
    void Enabled() override;
    void Disabled() override;

    void On_SwipeStart(Swipe swipe, const Pointer &finger);
    void On_Swipe(Swipe swipe, const Pointer &finger);
    void On_SwipeEnd(Swipe swipe, const Pointer &finger);
    void On_SimpleTap(const Pointer &finger);
    void Action(const Pointer &finger);
    void ControlLog(PlayerControlType type) { listPlayerControlLog.push_back(type); }
    bool HasLogged(PlayerControlType type) const;
    Index GetIndex() const;
    void stopMoving();
    // Something touches the miner's head.
    void OnColliderCollect(const Collider &other);

    // ---- Called by the miner's clips
    void OnAttackSideStart();
    void OnAttackSideEnd();
    void OnAttackUpStart() {}
    void OnAttackUpEnd();
    void AttackDown();
    void AttackLeft() {}
    void AttackRight() {}
    void OnSmashedStart();
    void OnSmashedEnd();
    void attackUp();
    void turnIdle();

    METHODS(OnAttackSideStart, OnAttackSideEnd, OnAttackUpStart, OnAttackUpEnd, AttackDown, AttackLeft, AttackRight,
            OnSmashedStart, OnSmashedEnd, attackUp, turnIdle)

private:
    void Strike(Vec2 direction, float reach);

    static inline Ref<PlayerController> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
