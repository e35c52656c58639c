/*
 * Turns gestures into calls on the miner, and moments of his clips into blows. Sideways swipes set
 * PlayerDirection and call Moveing; a tap, or a swipe up or down, only starts a clip, which later
 * calls back here so that Strike can send its ray and report the struck cell to GameController.
 * isLeft carries the side of a tap over to those later calls. What PlayerSensor feels comes in
 * through OnColliderCollect.
 */
#include "miner/player/PlayerController.h"

#include <algorithm>

#include "foundation/util/CallIfThere.h"
#include "miner/core/GameController.h"
#include "miner/core/Layers.h"
#include "miner/core/Util.h"
#include "miner/player/Player.h"
#include "miner/player/PlayerSensor.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(PlayerController, "Miner.PlayerController");

namespace {

// The miner, while gestures reach him.
Ref<Player> Listening() {
    // Each gesture asks anew, because he may be stunned or die while the finger is still down.
    const Ref<Player> player = Player::Instance();
    return player && player->IsPlayable() ? player : Ref<Player>();
}

// A new swipe, or the end of one, starts from the cell where the miner is. In a jump he already counts as landed.
void Settle(const Ref<Player> &player) {
    if (!player->isMoveing) player->ResetPosition();
    player->PlayerDirection = PlayerDirection::idle;
}

}  // namespace

// The callbacks hold a bare this pointer, so Disabled has to empty them again.
void PlayerController::Enabled() {
    Ref<Gestures> gestures = Get<Gestures>();
    if (!gestures) gestures = object->Add<Gestures>();
    gestures->swiped = [this](Swipe swipe, const Pointer &finger) { On_SwipeStart(swipe, finger); };
    gestures->swiping = [this](Swipe swipe, const Pointer &finger) { On_Swipe(swipe, finger); };
    gestures->swipeEnded = [this](Swipe swipe, const Pointer &finger) { On_SwipeEnd(swipe, finger); };
    gestures->tapped = [this](const Pointer &finger) { On_SimpleTap(finger); };
}

void PlayerController::Disabled() {
    const Ref<Gestures> gestures = Get<Gestures>();
    if (!gestures) return;
    gestures->swiped = gestures->swiping = gestures->swipeEnded = {};
    gestures->tapped = {};
}

// On_Swipe can note the same gesture many times during one swipe, so duplicates are normal and
// only presence counts.
bool PlayerController::HasLogged(PlayerControlType type) const {
    return std::find(listPlayerControlLog.begin(), listPlayerControlLog.end(), type) != listPlayerControlLog.end();
}

Index PlayerController::GetIndex() const {
    const Ref<Player> player = Player::Instance();
    return player ? player->getPlayerPosition() : Index{};
}

void PlayerController::stopMoving() { CallIfThere(Player::Instance(), &Player::StopMoving); }

// ---- Gestures

void PlayerController::On_SwipeStart(Swipe, const Pointer &finger) {
    const Ref<Player> player = Listening();
    if (!player) return;
    Settle(player);
    swipeStart = finger.world;
}

void PlayerController::On_Swipe(Swipe swipe, const Pointer &finger) {
    const Ref<Player> player = Listening();
    if (!player) return;
    const float dx = finger.world.x - swipeStart.x;
    // A side counts only if the swipe and the way from its start agree. From x = 2 to 1.5, dx is
    // -0.5: Swipe::Left steps left, while Swipe::Right leaves the direction idle, and Moveing then
    // does nothing.
    player->PlayerDirection = PlayerDirection::idle;
    if (dx < 0 && swipe == Swipe::Left) {
        ControlLog(PlayerControlType::SwipeLeft);
        player->PlayerDirection = PlayerDirection::left;
    } else if (dx >= 0 && swipe == Swipe::Right) {
        ControlLog(PlayerControlType::SwipeRight);
        player->PlayerDirection = PlayerDirection::right;
    }
    player->Moveing();
}

void PlayerController::On_SwipeEnd(Swipe swipe, const Pointer &) {
    const Ref<Player> player = Listening();
    if (!player) return;
    Settle(player);
    switch (swipe) {
    case Swipe::Left:
        ControlLog(PlayerControlType::SwipeLeft);
        player->PlayerDirection = PlayerDirection::left;
        break;
    case Swipe::Right:
        ControlLog(PlayerControlType::SwipeRight);
        player->PlayerDirection = PlayerDirection::right;
        break;
    case Swipe::Up:
        ControlLog(PlayerControlType::SwipeUp);
        player->PlayAttackUp();
        break;
    case Swipe::Down:
        ControlLog(PlayerControlType::SwipeDown);
        player->PlayAttackDown();
        break;
    default: break;
    }
    // After a blow up or down the direction is still idle from Settle, so only sideways swipes
    // take a step here. While a step from On_Swipe is running, the call has no effect.
    player->Moveing();
}

void PlayerController::On_SimpleTap(const Pointer &finger) {
    if (Listening()) Action(finger);
}

// Needs a miner, which On_SimpleTap has made sure of. Up and down get 60 degrees each and the
// sides 120: an angle of 130 misses both, lies between 120 and 240 and strikes left, while 310 or
// 20 falls through to the right.
void PlayerController::Action(const Pointer &finger) {
    const Ref<Player> player = Player::Instance();
    const Vec2 from = player->Position();
    const double angle = Util::getAngle(from.x, from.y, finger.world.x, finger.world.y);
    if (angle >= 60 && angle < 120) {
        ControlLog(PlayerControlType::TapUp);
        player->PlayAttackUp();
    } else if (angle >= 240 && angle < 300) {
        ControlLog(PlayerControlType::TapDown);
        player->PlayAttackDown();
    } else {
        isLeft = angle >= 120 && angle < 240;
        ControlLog(isLeft ? PlayerControlType::TapLeft : PlayerControlType::TapRight);
        player->PlayAttack(isLeft);
    }
}

void PlayerController::OnColliderCollect(const Collider &other) {
    const Ref<GameController> game = GameController::Instance();
    const Ref<Object> touched = other.object;
    if (!game) return;
    // Both sensors can report one find, so Collect lets just the first report through. A block
    // goes on without that check.
    if (MapsController::IsDiamond(other)) {
        if (PlayerSensor::Collect(touched)) game->OnColliderDiamond(touched);
    } else if (MapsController::IsItem(other)) {
        if (PlayerSensor::Collect(touched)) game->OnColliderItem(touched);
    } else {
        game->OnHitPlayer(touched);
    }
}

// ---- Clips

void PlayerController::OnAttackSideStart() {
    // SideLeft and SideRight also set PlayerDirection. Until turnIdle clears it, a smash would
    // take the side clip.
    CallIfThere(Player::Instance(), isLeft ? &Player::SideLeft : &Player::SideRight);
}
void PlayerController::OnAttackSideEnd() { Strike({isLeft ? -1.f : 1.f, 0}, 0.36f); }
void PlayerController::OnAttackUpEnd() { Strike({0, 1}, 0.64f); }
void PlayerController::AttackDown() { Strike({0, -1}, 0.36f); }
void PlayerController::OnSmashedStart() { CallIfThere(Player::Instance(), &Player::OnSmashedStart); }

// Changes only the state; isSmashed runs out by its own timer in Player.
void PlayerController::OnSmashedEnd() {
    const Ref<Player> player = Player::Instance();
    // A blow that has killed the miner does not wake him.
    if (player && player->health > 0) player->PlayerState = PlayerAnimationState::Idle;
}

void PlayerController::attackUp() { turnIdle(); }

void PlayerController::turnIdle() {
    if (const Ref<Player> player = Player::Instance()) player->PlayerDirection = PlayerDirection::idle;
}

// A blow into the air, or one that meets something without a Block, ends here, and the game isn't
// told.
void PlayerController::Strike(Vec2 direction, float reach) {
    constexpr uint32_t Targets = Physics::Mask({Layers::Blocks, Layers::Finds, Layers::Breakables});
    const Hit hit = Physics::Ray(Position(), direction, reach, Targets, object);
    const Ref<Block> block = hit ? hit.collider->Get<Block>() : Ref<Block>();
    if (block) CallIfThere(GameController::Instance(), &GameController::OnAttack, block->X, block->Y);
}

}  // namespace Orvane::Game::Lumbrell::Miner
