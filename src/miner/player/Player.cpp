/*
 * Moves the miner through the grid, keeps his health and fires his clips. Between steps Frame lets
 * him sink until a block is under him; Moveing asks Blockage what is in the way and hands over to
 * Walk, JumpUp or JumpDown, whose tweens own the position while isMoveing is set. Falls, steps and
 * jumps all report their cell through SetNewPosition, which passes the level on the goal row.
 * Health that runs out ends in PlayDied, and Respawn brings him back.
 */
#include "miner/player/Player.h"

#include <algorithm>

#include "engine/format.h"
#include "engine/physics.h"
#include "engine/tween.h"
#include "foundation/assets/ReplayEffect.h"
#include "foundation/util/CallIfThere.h"
#include "miner/core/GameController.h"
#include "miner/core/Layers.h"
#include "miner/core/MinerLevel.h"
#include "miner/player/FollowCamera.h"
#include "miner/player/MinerBag.h"
#include "miner/player/MinerUser.h"
#include "miner/player/PlayerController.h"
#include "miner/player/ScoreController.h"
#include "miner/ui/AudioManager.h"
#include "miner/ui/LoadResource.h"
#include "miner/ui/MinerGameOverController.h"
#include "miner/ui/UIActionFlashText.h"
#include "miner/ui/UIPlayerHealth.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Player, "Miner.Player");

using Maps = MapsController;
using Sounds = AudioManager::AudioType;
using Sword = AudioManager::SwordToward;

namespace {

constexpr float Size = 0.36f, Depth = -5, FallStep = 0.0256f, Pace = 1.5f;
// A blow costs 1. From full health nine falling blocks leave 10, and the tenth ends the game.
constexpr float CostOfBlock = 10;
constexpr int GainOfCrystal = 20;

// Plays one of the mine's sounds.
void Play(Sounds sound) { AudioManager::Instance()->PlayAudio(sound); }
// Plays the sound of the pickaxe.
void Swing(Sword toward) { AudioManager::Instance()->PlayAudioSword(toward); }
// Puts the health on the screen.
void ShowHealth(float health) { CallIfThere(UIPlayerHealth::Instance(), &UIPlayerHealth::display, health); }

// Where the miner stands in a cell.
Vec3 Standing(int x, int y) { return {Maps::GetPosX(x), Maps::GetPosY(y) - 0.21f, Depth}; }

}  // namespace

// Empty when nothing carries the tag, so callers test the result or go through CallIfThere.
Ref<Player> Player::Instance() {
    if (instance) return instance;
    const Ref<Object> body = FindTagged("player");
    if (!body) return {};
    instance = body->Add<Player>();
    KeepAcrossScenes(body);
    return instance;
}

void Player::Created() {
    SceneSingleton::Created();
    if (confettiBlastParticle) confettiBlastParticle->Stop();
}

// The health is copied from the stored row, so InitUser has to come first.
void Player::FirstFrame() {
    animator = object->GetBelow<Animator>();
    MinerUser::SetStartNewGame(true);
    Maps::SetCurrentLvId(1);
    MinerUser::InitUser();
    MinerBag::Reset();
    X = MinerUser::PlayerPositionX();
    Y = 1;
    PlayerDirection = PlayerDirection::idle;
    health = MinerUser::Data().hp;
    Reset();
    CallIfThere(GameController::Instance(), &GameController::StartNewGame);
    // He starts 2.6 units above the first row and sinks in through Frame. Reset has cleared
    // isMoveing, without which he would hang there.
    SetPosition({Maps::GetPosX(X), Maps::GetPosY(Y) + 2.6f, Depth});
    if (const Ref<FollowCamera> camera = FollowCamera::Get())
        camera->MoveTo({camera->Position().x, Maps::GetPosY(1) - 1, camera->Position().z});
}

void Player::Reset() {
    MinerUser::SetBuying(0);
    const Ref<Player> player = Instance();
    if (!player) return;
    player->StopMoving();
    player->PlayStopRun();
    player->confettiBlast = false;
    player->AttackCount = player->AttackBlockCount = 0;
}

void Player::AttackRecord(int number) {
    ++AttackCount;
    AttackBlockCount += number;
}

// ---- Place and movement

bool Player::Stands(float reach) const {
    return bool(Physics::Ray(Position(), {0, -1}, reach, Physics::Mask({Layers::Blocks}), object));
}

// The row is read again before each sinking step, but SetNewPosition runs only when it differs
// from YOld: sinking through row 5 takes several calls and reports it once. Rows outside 1 to H -
// 1 aren't reported.
void Player::Frame() {
    if (isMoveing || GameController::Status() == GameStatus::Pause || Stands(0.1f)) return;
    ResetPosition();
    SetPosition({Maps::GetPosX(X), Position().y - FallStep, Position().z});
    if (Y < 1 || Y >= Maps::H || Y == YOld) return;
    SetNewPosition(X, Y);
    YOld = Y;
    if (textPosition) textPosition->text = Format("{0},{1}", X, Y);
}

void Player::ResetPosition() { Y = Maps::GetY(object); }

void Player::SideLeft() {
    PlayerDirection = PlayerDirection::left;
    object->SetLocalScale({Size, Size, 1});
}

void Player::SideRight() {
    PlayerDirection = PlayerDirection::right;
    object->SetLocalScale({-Size, Size, 1});
}

// Frame, Moveing and both jumps hold back while isMoveing is set, so killing the tweens without
// clearing it could leave him stuck in the air.
void Player::StopMoving() {
    Tweens::Kill(object);
    isMoveing = false;
}

// Take a miner at column 3, row 5, and x = 4. A free (4,5) is walked into if (4,6) is filled, else
// it is a jump down. A solid (4,5) can be climbed only if (4,4) and (3,4) are both free, because
// the jump passes through both. It reads the member X, so x has to be a neighbour.
MoveingType Player::Blockage(int x, int y) const {
    const Ref<Block> wall = Maps::At(x, y);
    if (Maps::IsEmpty(wall))
        return Maps::IsEmpty(Maps::At(x, y + 1)) ? MoveingType::jumpSideDown : MoveingType::walking;
    if (wall->isThrough()) return MoveingType::walking;
    const bool free = Maps::IsEmptyBlock(Maps::At(x, y - 1)) && Maps::IsEmptyBlock(Maps::At(X, y - 1));
    return free ? MoveingType::jumpSideUp : MoveingType::blocking;
}

// The reach of 0.12 is a little more than the 0.1 at which Frame stops sinking, so a miner whom
// Frame leaves at rest can step. He turns before the range check and so faces the edge of the grid
// even when he can't go on.
void Player::Moveing() {
    if (isMoveing || PlayerDirection == PlayerDirection::idle || PlayerState == PlayerAnimationState::Died) return;
    if (!Stands(0.12f)) return;
    Tweens::Rewind(object);
    const bool left = PlayerDirection == PlayerDirection::left;
    const int target = left ? X - 1 : X + 1;
    if (left) SideLeft();
    else SideRight();
    if (target < 0 || target >= Maps::W) return;
    switch (Blockage(target, Y)) {
    case MoveingType::walking: return Walk(target);
    case MoveingType::jumpSideDown: return JumpDown();
    case MoveingType::jumpSideUp: return JumpUp();
    default: return;
    }
}

// The new cell counts on arrival, unlike in the jumps, which take it at the start.
void Player::Walk(int x) {
    isMoveing = true;
    PlayRun();
    const Vec3 goal = Standing(x, Y);
    Tweens::Move(object, goal, Distance(Position(), goal) / Pace).Ease(Ease::Linear).Done([this, x] {
        SetNewPosition(x, Y);
        isMoveing = false;
        PlayStopRun();
    });
}

void Player::JumpUp() {
    if (isMoveing) return;
    StopMoving();
    isMoveing = true;
    PlayJumpSide();
    Play(Sounds::JumpUp);
    const int side = PlayerDirection == PlayerDirection::left ? -1 : 1;
    // The cell is taken before the goal is computed, because Standing is given the new X and Y.
    // With side 1 and a goal at x = 2, he first rises to 1.68 and then slides over the block.
    SetNewPosition(X + side, Y - 1);
    const Vec3 goal = Standing(X, Y);
    TweenSequence(Ref<Object>(object))
        .Append(Tweens::Move(object, goal - Vec3{0.32f * float(side), 0}, 0.5f).Ease(Ease::InOutQuad))
        .Append(Tweens::Move(object, goal, 0.5f).Ease(Ease::Linear))
        .Call([this] {
            isMoveing = false;
            PlayStopRun();
        });
}

void Player::JumpDown() {
    if (isMoveing || Y >= Maps::HEIGHT_BOTTOM() || PlayerState == PlayerAnimationState::Died) return;
    StopMoving();
    isMoveing = true;
    PlayRun();
    const float height = Position().y;
    const int side = PlayerDirection == PlayerDirection::left ? -1 : 1;
    SetNewPosition(X + side, Y + 1);
    const Vec3 goal = Standing(X, Y);
    TweenSequence(Ref<Object>(object))
        .Append(Tweens::Move(object, {goal.x - 0.32f * float(side), height, Depth}, 0.5f).Ease(Ease::InOutQuad))
        .Call([this] {
            PlayJumpSide();
            Play(Sounds::JumpDown);
        })
        .Append(Tweens::Move(object, goal, 0.5f).Ease(Ease::InOutQuad))
        .Call([this] {
            isMoveing = false;
            PlayStopRun();
        });
}

void Player::SetNewPosition(int x, int y) {
    X = x;
    Y = y;
    Maps::ResetStart(y);
    MinerUser::SetPlayerPositionX(x);
    if (y == Maps::GoalRow) PassLevel();
}

void Player::PassLevel() {
    // The first call finds false and goes on; later ones return here until Reset clears the flag.
    if (std::exchange(confettiBlast, true)) return;
    AudioManager::Instance()->PlayAudioGameWin();
    if (!confettiBlastParticle) return;
    // The miner may be on the way to the next level before the reward is shown.
    const int level = Maps::CurrentLvId();
    MinerLevel::PassLevel(level);
    After(1, [this, level] {
        ReplayEffect(confettiBlastParticle->object);
        CallIfThere(ScoreController::Instance(), &ScoreController::DisplayScoreEffectText, level);
    });
    // PassReward::Keep runs now, as the lambda is built; only the showing waits two seconds.
    After(2, [reward = PassReward::Keep(level)] { MinerGameOverController::Get()->ShowSuccess(reward); });
}

// ---- Health and life

void Player::useEnergy(float hp) {
    health -= hp;
    ShowHealth(health);
}

void Player::useingEnergy() {
    if (health < -1) return;
    useEnergy(1);
    CheckIslive();
}

// The value of the parameter is ignored; its presence picks this dearer overload. From health 5 a
// block leaves -5, which is below -1, and further costs then return at once.
void Player::useingEnergy(bool /*isSmashed*/) {
    if (health < -1) return;
    useEnergy(CostOfBlock);
    CheckIslive();
}

void Player::CheckIslive() {
    if (health > 0) return;
    CallIfThere(GameController::Instance(), &GameController::Gameover);
    PlayDied();
}

// GainOfCrystal is an int, so the call reaches the other overload and not this one. Both colours
// heal alike, and 90 plus 20 stops at 100.
void Player::takeEnergy(bool red) {
    takeEnergy(GainOfCrystal);
    PlayNormal();
    CallIfThere(UIActionFlashText::Instance(), &UIActionFlashText::ShowEnergy, true);
    Destroy(LoadResource::Instance()->getEnchant(red), 2);
}

void Player::takeEnergy(int amount) {
    Play(Sounds::Rewards);
    health = std::min(health + float(amount), FullHealth);
    ShowHealth(health);
}

bool Player::IsPlayable() const { return PlayerState != PlayerAnimationState::Died && !isSmashed && health > 0; }

// The state is set first: it makes a second call return and shuts out the other poses. For the
// same reason the triggers are fired directly, as Pose would refuse them. The end screen comes
// after 0.3 + 2 seconds.
void Player::PlayDied() {
    if (PlayerState == PlayerAnimationState::Died) return;
    PlayerState = PlayerAnimationState::Died;
    if (animator) animator->Fire(PlayerDirection != PlayerDirection::idle ? "SmashedSide" : "Smashed");
    After(0.3f, [this] {
        const Ref<Object> soul = LoadResource::Instance()->getSoul();
        soul->SetParent(object, false);
        soul->SetLocalPosition({});
        if (animator) animator->Fire("Died");
        After(2, [soul] {
            MinerGameOverController::Get()->Show();
            Destroy(soul);
        });
    });
}

void Player::Respawn() {
    After(1, [this] { ReplayEffect(respawnEffect); });
    // Until health and state are both restored, IsPlayable is false for a dead miner, and gestures
    // pass him by.
    After(2, [this] {
        health = FullHealth;
        ShowHealth(health);
        PlayerState = PlayerAnimationState::Idle;
        if (animator) animator->Fire("Respawn");
        GameController::SetStatus(GameStatus::Playing);
        Play(Sounds::Rewards);
    });
}

// One timer runs at a time: a second hit during the stun doesn't lengthen it.
void Player::OnSmashedStart() {
    if (PlayerState == PlayerAnimationState::Died || isSmashed) return;
    isSmashed = true;
    After(1, [this] { isSmashed = false; });
}

// ---- Poses

void Player::Pose(std::string_view trigger, float speed) {
    if (!IsPlayable() || !animator) return;
    animator->SetFloat("Speed", speed);
    animator->Fire(trigger);
}

void Player::PlayNormal() {
    if (IsPlayable() && animator) animator->Fire("Normal");
}

void Player::PlaySmashed() {
    if (IsPlayable() && animator) animator->Fire(PlayerDirection != PlayerDirection::idle ? "SmashedSide" : "Smashed");
}

// Pose doesn't tell when it refuses, so the check is made here too; otherwise the pickaxe would
// sound without a blow.
void Player::PlayAttack(bool isLeft) {
    if (!IsPlayable()) return;
    Pose("Attack", 0);
    Swing(isLeft ? Sword::left : Sword::right);
}

void Player::PlayAttackUp() {
    if (!IsPlayable()) return;
    Pose("AttackUp", 0);
    Swing(Sword::up);
}

void Player::PlayAttackDown() {
    if (!IsPlayable()) return;
    Pose("AttackDown", 0);
    Swing(Sword::down);
}

void Player::PlayRun() { Pose("Run", 1); }
void Player::PlayJumpSide() { Pose("JumpSide", 1); }

void Player::PlayStopRun() {
    if (IsPlayable() && animator) animator->SetFloat("Speed", 0);
}

}  // namespace Orvane::Game::Lumbrell::Miner
