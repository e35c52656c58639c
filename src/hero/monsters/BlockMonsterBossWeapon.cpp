/*
 * Gives a thrown weapon a random spin, and when it touches anything but an enemy or a boss, leaves
 * it at most one more second.
 */
#include "hero/monsters/BlockMonsterBossWeapon.h"

#include "engine/time.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockMonsterBossWeapon, "Hero.BlockMonsterBossWeapon");

namespace {

// The fastest spin, in tens of degrees a second.
constexpr int FastestSpin = 32;
constexpr float SecondsAfterTouch = 1;

}  // namespace

void BlockMonsterBossWeapon::FirstFrame() {
    BlockFlyWeapon::FirstFrame();
    v3_rotationSpeed = 10 * float(Random::Range(-FastestSpin, FastestSpin));
}

void BlockMonsterBossWeapon::ContactEnter(const Contact &contact) {
    if (contact.other.Tag() == AppConstant::TagEnemy || contact.other.Tag() == AppConstant::TagBoss) return;
    ps_particle->Play();
    // The earlier end wins: with `td` at 5, a touch at 3 makes it 4, and another at 3.5 leaves it
    // there.
    td = std::min(td, lifeTime + SecondsAfterTouch);
}

}  // namespace Orvane::Game::Lumbrell::Hero
