#include "lucky/fight/BlockEnemy.h"

#include "engine/time.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/assets/ResourcesController.h"
#include "lucky/fight/Arena.h"
#include "lucky/fight/LuckyPlayerController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(BlockEnemy, "Lucky.BlockEnemy");

namespace {

constexpr float BackingPace = 2, ShortestBacking = 0.2f, LongestBacking = 0.256f;
constexpr float BarHeight = 0.8f, Percent = 100;

}  // namespace

void BlockEnemy::FirstFrame() {
    InitHp(std::max(hp, 1.f));
    v3posOffset = object->LocalPosition().xy();
    Face(isToRight);
    tf_root->SetLocalPosition({0, 0, GetZ()});
}

void BlockEnemy::Display() {
    SetActive(true);
    isDeath = false;
    tf_root->SetLocalPosition({0, 0, GetZ()});
    PlayAnimator(PeopleStatus::WalkRight, 1);
}

Vec2 BlockEnemy::PlayerPosition() const { return LuckyPlayerController::Position() + v3posOffset; }

void BlockEnemy::ResetPosition(float) {
    constexpr float Period = 2;
    deltaTime += Time::Delta();
    if (deltaTime >= Period) deltaTime = 0;
}

void BlockEnemy::PhysicsStep() {
    if (!tf_target) {
        tf_target = LuckyPlayerController::Transform();
        return LuckyPlayerController::PushEnemy(object);
    }
    if (Arena::IsFrozen()) return;
    if (isDeath) return Clean(true);
    if (attackTime > 0) {
        attackTime -= Time::Delta();
        return Walk(-BackingPace);
    }
    if (!isAttack) return;
    TurnToAvatar();
    Walk(speed);
}

void BlockEnemy::Walk(float pace) {
    const Vec2 place = Position().xy();
    rb2d->MoveTo(place + (tf_target->Position().xy() - place).Normalised() * (pace * Time::Delta()));
}

bool BlockEnemy::IsAvatarToRight() const {
    const float gap = LuckyPlayerController::GetX() - Position().x;
    return gap == 0 ? isToRight : gap > 0;
}

void BlockEnemy::TurnToAvatar() {
    const PeopleStatus pose = IsAvatarToRight() ? PeopleStatus::WalkRight : PeopleStatus::WalkLeft;
    if (status != pose) PlayAnimator(pose, 1);
}

void BlockEnemy::SetIsAttack(bool value) {
    isAttack = value;
    if (isAttack) return TurnToAvatar();
    attackTime = Random::Range(ShortestBacking, LongestBacking);
    if (!isFrozen) Face(IsAvatarToRight());
    PlayAnimator(PeopleStatus::IdleSide, 1);
}

float BlockEnemy::Damage(float value) {
    if (Fighter::Damage(value) <= 0) return 0;
    if (!progressBar) {
        progressBar = ResourcesController::GetProgressBar();
        progressBar->object->SetParent(object);
        progressBar->object->SetLocalPosition({0, BarHeight, 0});
    }
    progressBar->Show(ProgressBarType::RED, currentHp / hp * Percent);
    return currentHp;
}

bool BlockEnemy::GetHurt(float value, float, HurtType) {
    if (IsDestroyed() || isDeath) return true;
    if (Damage(value) > 0) return false;
    isDeath = true;
    Clean(true);
    return true;
}

void BlockEnemy::Clean(bool isExp) {
    DeathEffectController::Display(object);
    Fighter::Clean(isExp);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
