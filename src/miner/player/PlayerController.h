// Turns swipes and taps into steps and blows. A blow lands when its clip says so.
#pragma once

#include <vector>

#include "engine/input.h"
#include "engine/physics.h"
#include "foundation/ui/SceneSingleton.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

class PlayerController : public LazySingleton<PlayerController> {
public:
    static constexpr std::string_view ObjectName = "PlayerControl";
    static constexpr bool KeptAcrossScenes = true;

    ENUM_IN_CLASS(PlayerControlType, empty = -1, SwipeLeft = 0, SwipeRight = 1, SwipeUp = 2, SwipeDown = 3, TapLeft = 4,
                  TapRight = 5, TapUp = 6, TapDown = 7)

    // The side of the last tap.
    bool isLeft = true;
    // Where the running swipe began, in the world.
    Vec2 swipeStart;
    std::vector<PlayerControlType> listPlayerControlLog;

    // Begins to listen for gestures.
    void Enabled() override;
    // Stops listening.
    void Disabled() override;

    // Remembers where a swipe begins.
    void On_SwipeStart(Swipe swipe, const Pointer &finger);
    // Walks while the finger moves sideways.
    void On_Swipe(Swipe swipe, const Pointer &finger);
    // A swipe sideways ends with a step, one up or down with a blow.
    void On_SwipeEnd(Swipe swipe, const Pointer &finger);
    // A tap is a blow, while the miner obeys.
    void On_SimpleTap(const Pointer &finger);
    // Strikes in the direction in which the finger lies from the miner.
    void Action(const Pointer &finger);
    // Notes a gesture for the guide.
    void ControlLog(PlayerControlType type) { listPlayerControlLog.push_back(type); }
    // Whether this gesture is among the noted ones.
    bool HasLogged(PlayerControlType type) const;
    // The miner's cell.
    Index GetIndex() const;
    // Ends the miner's step where it is.
    void stopMoving();
    // Something touches the miner's head.
    void OnColliderCollect(const Collider &other);

    // ---- Called by the miner's clips
    // Turns the miner to the side of the tap.
    void OnAttackSideStart();
    // The blow to the side lands.
    void OnAttackSideEnd();
    // Nothing has to be prepared for a blow upwards.
    void OnAttackUpStart() {}
    // The blow upwards lands.
    void OnAttackUpEnd();
    // The blow downwards lands.
    void AttackDown();
    // These two do nothing: OnAttackSideEnd lands both.
    void AttackLeft() {}
    void AttackRight() {}
    // A block has hit the miner.
    void OnSmashedStart();
    // He gets up again, if he lives.
    void OnSmashedEnd();
    // A blow is over, and the miner has no direction any more.
    void attackUp();
    void turnIdle();

    METHODS(OnAttackSideStart, OnAttackSideEnd, OnAttackUpStart, OnAttackUpEnd, AttackDown, AttackLeft, AttackRight,
            OnSmashedStart, OnSmashedEnd, attackUp, turnIdle)

private:
    // The pickaxe reaches what stands next in a direction.
    void Strike(Vec2 direction, float reach);
};

}  // namespace Orvane::Game::Lumbrell::Miner
