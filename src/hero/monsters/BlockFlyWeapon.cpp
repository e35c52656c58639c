/*
 * Carries a shot from its launch to its end. Launch sets place and heading, Frame calls Fly while
 * the battle runs, and Fly counts the life and moves the shot. A shot ends quietly through Died,
 * by time or contact, or in a blast through Clean when it is hit. Derived classes replace single
 * steps of this.
 */
#include "hero/monsters/BlockFlyWeapon.h"

#include <algorithm>

#include "engine/time.h"
#include "foundation/assets/BombEffects.h"
#include "foundation/util/Utils.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockFlyWeapon, "Hero.BlockFlyWeapon");

namespace {

constexpr float UsualLife = 3, FanGap = 10;
// Pictures of shots point up.
constexpr float Up = 90;

}  // namespace

float BlockFlyWeapon::AngleToHero(Vec2 from) { return Utils::GetAngle(from, PlayerController::Position().xy()); }

// Three shots get -15, -5 and 5 degrees, four get -20, -10, 0 and 10.
float BlockFlyWeapon::FanAngle(int index, int count) { return FanGap * (float(index) - float(count) / 2); }

void BlockFlyWeapon::Launch(Vec2 from, float degrees) {
    SetPosition(from);
    // A heading of 90 degrees, straight up, leaves the picture unturned; 0 degrees, to the right,
    // turns it by -90.
    object->SetAngle(degrees - Up);
}

void BlockFlyWeapon::FirstFrame() {
    BaseHeroBlock::FirstFrame();
    MonstersHelper::SetIgnoreParent(object);
    if (td <= 0) td = UsualLife;
    // With no waiting time the collider works at once; otherwise Fly switches it on.
    cd2d->SetEnabled(effectiveTime <= 0);
}

void BlockFlyWeapon::Frame() {
    if (isDeath || isFrozen || !BattleStatus::IsRunning()) return;
    if (v3_rotationSpeed != 0) tf_weapon->SetLocalAngle(tf_weapon->LocalAngle() + v3_rotationSpeed * Time::Delta());
    Fly();
}

void BlockFlyWeapon::Fly() {
    // Taken before the time is added, so that the collider is switched on just once, in the frame
    // that crosses effectiveTime.
    const bool wasHarmless = lifeTime < effectiveTime;
    lifeTime += Time::Delta();
    if (lifeTime >= td) return EndOfLife();
    object->Translate(Turn({0, Speed() * Time::Delta()}, object->Angle()));
    if (lifeTime < effectiveTime) return;
    if (wasHarmless) cd2d->SetEnabled(true);
    trailObj->SetActive(true);
}

void BlockFlyWeapon::ContactEnter(const Contact &contact) {
    if (std::ranges::count(endsOn, contact.other.Tag()) > 0) Died();
}

bool BlockFlyWeapon::GetHurt(float, float, HurtType) {
    if (!IsDestroyed() && !isDeath) Clean(true, HurtType::Empty);
    return true;
}

void BlockFlyWeapon::Clean(bool, HurtType) {
    BombEffects::PlayBomb(Position());
    Destroy(object);
}

void BlockFlyWeapon::Died() {
    // Lets the end happen once, though several contacts may call for it; the mark also stops Frame
    // while the shot lingers.
    if (std::exchange(isDeath, true)) return;
    if (lingerTime > 0) Destroy(object, lingerTime);
    else Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
