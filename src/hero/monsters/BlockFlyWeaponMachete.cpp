/*
 * Flies as a usual shot until it meets something solid from its list, then heads back to its
 * thrower and gives the machete back.
 */
#include "hero/monsters/BlockFlyWeaponMachete.h"

#include <algorithm>

#include "engine/time.h"
#include "hero/monsters/BlockMonsterShooter.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockFlyWeaponMachete, "Hero.BlockFlyWeaponMachete");

namespace {

constexpr float ReturnSpeed = 8;

}  // namespace

void BlockFlyWeaponMachete::ContactEnter(const Contact &contact) {
    if (contact.other.trigger) BlockFlyWeapon::ContactEnter(contact);
    else if (std::ranges::count(endsOn, contact.other.Tag()) > 0) BeReturn();
}

void BlockFlyWeaponMachete::BeReturn() {
    // A second solid contact on the way back ends it, as does having no thrower to return to.
    if (isDeath || isBeReturn || !tf_parent) return Died();
    isBeReturn = true;
    // Fixed at the turn; the thrower's later steps do not bend the way back.
    home = tf_parent->Position();
    Launch(Position(), AngleOf(home - Position().xy()));
}

void BlockFlyWeaponMachete::Fly() {
    if (!isBeReturn) return BlockFlyWeapon::Fly();
    const Vec2 way = home - Position().xy();
    const float step = ReturnSpeed * Time::Delta();
    // Arrives once a single step covers the rest, which is 0.16 units at 0.02 s a frame. The way
    // back has no time limit.
    if (way.Length() > step) return object->Translate(way.Normalised() * step);
    if (blockParent) blockParent->DisplayMachete(true);
    Died();
}

}  // namespace Orvane::Game::Lumbrell::Hero
