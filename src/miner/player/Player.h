// The miner: stands on the grid, walks, jumps and falls through it, and lives as long as the health lasts.
#pragma once

#include "engine/animator.h"
#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"
#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner {

ENUM(PlayerAnimationState, Idle = 0, Smashed = 1, IdleLeft = 2, Attack = 3, JumpSide = 4, Run = 5, AttackUp = 6,
     AttackDown = 7, Jump = 8, Blink = 9, Died = 10)
// The direction of the running swipe.
ENUM(PlayerDirection, idle = 0, left = 1, right = 2)
// What a step into a cell would be.
ENUM(MoveingType, idle = 0, blocking = 1, walking = 2, jumpDown = 3, jumpSideUp = 4, jumpSideDown = 5)

class Player : public SceneSingleton<Player> {
public:
    // The scene's; where it brings none, the object tagged "player" becomes it.
    static Ref<Player> Instance();

    static constexpr float FullHealth = 100;

    float health = FullHealth;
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

    // Keeps the confetti still.
    void Created() override;
    // Every dive begins at the top of the first level, with full health and an empty bag.
    void FirstFrame() override;
    // Lets him fall while nothing is under his feet.
    void Frame() override;

    // ---- Place and movement
    // One step in the direction of the swipe.
    void Moveing();
    // What a step into this cell would be.
    MoveingType Blockage(int x, int y) const;
    // Jumps a cell aside and up. Both jumps go by way of the edge between the two columns.
    void JumpUp();
    // Jumps a cell aside and down.
    void JumpDown();
    // Ends a step or a jump where it is.
    void StopMoving();
    // Turns him to the left.
    void SideLeft();
    // Turns him to the right.
    void SideRight();
    // He has come into a cell: the band follows, and the goal row passes the level.
    void SetNewPosition(int x, int y);
    // Passes the level, once: celebrates, and then offers its reward.
    void PassLevel();
    // Reads his row from where he is.
    void ResetPosition();
    // The cell that he counts as standing in.
    Index getPlayerPosition() const { return {X, Y}; }

    // ---- Health and life
    // What is left of his health; it may be below 0.
    float Health() const { return health; }
    // What a blow costs, and what a falling block costs.
    void useingEnergy();
    void useingEnergy(bool isSmashed);
    // Without checking whether the miner still lives.
    void UseEnergy() { useEnergy(1); }
    void useEnergy(float hp);
    // Ends the game when the health is used up.
    void CheckIslive();
    // An energy crystal: picked up, or used from the bar.
    void takeEnergy(bool red);
    void takeEnergy(int amount);
    // Whether he obeys: alive, and not stunned.
    bool IsPlayable() const;
    // Lets him die, and then shows how the dive went.
    void PlayDied();
    // Brings him back to life, two seconds from now.
    void Respawn();
    // Stuns him for a second.
    void OnSmashedStart();
    // Stops him and clears what is counted for each level.
    static void Reset();
    // Counts a blow that cleared so many cells.
    void AttackRecord(int number);

    // ---- Poses
    // Stands still. A miner who doesn't obey takes none of these poses.
    void PlayNormal();
    // Ducks under a block.
    void PlaySmashed();
    // Strikes to a side, above or below; the clip lands the blow.
    void PlayAttack(bool isLeft);
    void PlayAttackUp();
    void PlayAttackDown();
    // Begins to run.
    void PlayRun();
    // Ends the run.
    void PlayStopRun();
    // Takes the pose of a jump.
    void PlayJumpSide();

    FIELDS(health, X, Y, respawnEffect, confettiBlastParticle, textPosition)

private:
    // Fires a trigger of his clips, with the speed that they go by.
    void Pose(std::string_view trigger, float speed);
    // Whether a block lies within this reach below his feet.
    bool Stands(float reach) const;
    // Walks to the next column.
    void Walk(int x);

    Ref<Animator> animator;
};

}  // namespace Orvane::Game::Lumbrell::Miner
