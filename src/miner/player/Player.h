// The miner: stands on the grid, walks, jumps and falls through it, and lives as long as the health lasts.
#pragma once

#include "engine/animator.h"
#include "engine/draw.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

ENUM(PlayerAnimationState, Idle = 0, Smashed = 1, IdleLeft = 2, Attack = 3, JumpSide = 4, Run = 5, AttackUp = 6,
     AttackDown = 7, Jump = 8, Blink = 9, Died = 10)
// The direction of the running swipe.
ENUM(PlayerDirection, idle = 0, left = 1, right = 2)
// What a step into a cell would be.
ENUM(MoveingType, idle = 0, blocking = 1, walking = 2, jumpDown = 3, jumpSideUp = 4, jumpSideDown = 5)

class Player : public Component {
public:
    static Ref<Player> Instance();

    float health = 100;
    int X = 0, Y = 0, YOld = 0;
    // Blows of this level that struck something, and the cells that they cleared.
    int AttackCount = 0, AttackBlockCount = 0;
    bool isMoveing = false, isSmashed = false, confettiBlast = false;
    PlayerAnimationState PlayerState = PlayerAnimationState::Idle;
    Miner::PlayerDirection PlayerDirection = Miner::PlayerDirection::idle;
    Ref<Object> respawnEffect;
    // Without it no level can be passed.
    Ref<::Particles> confettiBlastParticle;
    Ref<Label> textPosition;

    void Created() override;
    void FirstFrame() override;
    void Frame() override;

    // ---- Place and movement
    // One step in the direction of the swipe.
    void Moveing();
    MoveingType Blockage(int x, int y) const;
    void JumpUp();
    void JumpDown();
    void StopMoving();
    void SideLeft();
    void SideRight();
    void SetNewPosition(int x, int y);
    void ResetPosition();
    Index getPlayerPosition() const { return {X, Y}; }

    // ---- Health and life
    float Health() const { return health; }
    // What a blow costs, and what a falling block costs.
    void useingEnergy();
    void useingEnergy(bool isSmashed);
    // Without a look whether the miner still lives.
    void UseEnergy() { useEnergy(1); }
    void useEnergy(float hp);
    void CheckIslive();
    // An energy crystal: picked up, or used from the bar.
    void takeEnergy(bool red);
    void takeEnergy(int amount);
    bool IsPlayable() const;
    void PlayDied();
    void Respawn();
    void OnSmashedStart();
    static void Reset();
    void AttackRecord(int number);

    // ---- Poses
    void PlayNormal();
    void PlaySmashed();
    void PlayAttack(bool isLeft);
    void PlayAttackUp();
    void PlayAttackDown();
    void PlayRun();
    void PlayStopRun();
    void PlayJumpSide();

    FIELDS(health, X, Y, respawnEffect, confettiBlastParticle, textPosition)

private:
    void Pose(std::string_view trigger, float speed);
    bool Stands(float reach) const;
    void Walk(int x);
    void PassLevel();

    static inline Ref<Player> instance;
    Ref<Animator> animator;
};

}  // namespace Orvane::Game::Lumbrell::Miner
