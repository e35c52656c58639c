#include "lucky/fight/BaseWeapon.h"

#include "engine/time.h"
#include "foundation/assets/BombEffects.h"
#include "foundation/util/AppConstant.h"
#include "lucky/fight/Arena.h"
#include "lucky/fight/LuckyPlayerAttackHelper.h"
#include "lucky/fight/LuckyPlayerController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(BaseWeapon, "Lucky.BaseWeapon");

namespace {

constexpr float SecondsAfterFrame = 0.2f;
constexpr int MostBounces = 3;
constexpr float BounceSpread = 20, BounceBend = 24;
constexpr float PetalSeconds = 1, PetalTurn = 40;
constexpr float SuperTurnRate = -120;

}  // namespace

Ref<BaseWeapon> BaseWeapon::Fire(std::string_view path, const LuckyWeapon::Row &row, const Launch &launch,
                                 const Ref<Object> &parent) {
    const Ref<BaseWeapon> shot = Make<BaseWeapon>(path, parent);
    for (const Ref<Collider> &collider : shot->object->GetAllBelow<Collider>()) {
        collider->object->layer = Arena::ShotLayer;
        collider->object->tag = AppConstant::TagBullet;
    }
    shot->weapon = row;
    shot->speed = shot->ownSpeed > 0 ? shot->ownSpeed : row->spd;
    shot->realTd = shot->ownTd > 0 ? shot->ownTd : row->td;
    shot->flight = shot->Get<Flight>();
    if (shot->flight) shot->flight->Start(launch);
    return shot;
}

void BaseWeapon::PlayLevelCHAO() {
    constexpr float Turn = 1080, Seconds = 1;
    flight->rb->gravity = 0;
    Tweens::Rotate(object, Turn, Seconds).Relative();
}

void BaseWeapon::ColliderProgress(const Collider &other) const {
    LuckyPlayerAttackHelper::OnWeaponAttack(other, *weapon);
}

void BaseWeapon::Died() {
    isDeath = true;
    Destroy(object);
}

void BaseWeapon::Frame() {
    startTime -= Time::Delta();
    if (!stepsWithPhysics && startTime <= 0) Step();
}

void BaseWeapon::PhysicsStep() {
    if (stepsWithPhysics) Step();
}

void BaseWeapon::Step() {
    if (!flight || (freezes && Arena::IsFrozen())) return;
    lifeTime += Time::Delta();
    if (IsOver()) return Died();
    flight->Step(speed);
    if (weaponSuperObj) weaponSuperObj->SetLocalAngle(weaponSuperObj->LocalAngle() + SuperTurnRate * Time::Delta());
    if (!petal.empty()) Shed();
}

bool BaseWeapon::IsOver() const {
    if (flight->course == Course::Homing && !flight->tf_target) return true;
    return ages && (outlivesTd ? lifeTime > realTd : lifeTime >= realTd);
}

void BaseWeapon::Shed() {
    sincePetal += Time::Delta();
    if (sincePetal < PetalSeconds) return;
    sincePetal = 0;
    petalAngle += PetalTurn;
    Fire(petal, weapon, {Position().xy(), petalAngle + Volleys::Up});
}

void BaseWeapon::ContactEnter(const Contact &contact) {
    if (isDeath || !weapon || (isHarmless && bp >= weapon->bp)) return;
    if (triggerNum >= MostBounces) return Died();
    if (contact.other.Tag() == AppConstant::TagFrame) {
        if (atFrame == AtFrame::Bounces) return Bounce();
        if (atFrame == AtFrame::Expires) lifeTime = realTd - SecondsAfterFrame;
    }
    if (IsAtLimit()) return EndAtLimit();
    ++bp;
    if (!isHarmless) ColliderProgress(contact.other);
    if (isSpentByHit) Died();
}

void BaseWeapon::Bounce() {
    ++triggerNum;
    const float home = AngleOf(LuckyPlayerController::Position() - Position().xy());
    flight->Aim(home + Random::Range(-BounceSpread, BounceSpread));
    flight->turnRate = Random::Range(-BounceBend, BounceBend);
}

bool BaseWeapon::IsAtLimit() const { return atLimit != AtLimit::HitsOn && weapon->bp > 0 && bp >= weapon->bp; }

void BaseWeapon::EndAtLimit() {
    if (atLimit == AtLimit::Bursts) BombEffects::PlayBomb(Position());
    if (atLimit != AtLimit::Passes) Died();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
