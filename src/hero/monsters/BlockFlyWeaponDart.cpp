/*
 * Lets one hidden dart act as the timer of a volley, while the darts it creates fly as usual
 * shots. The master needs pos and num before it starts to count.
 */
#include "hero/monsters/BlockFlyWeaponDart.h"

#include "engine/time.h"
#include "hero/monsters/MonsterWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockFlyWeaponDart, "Hero.BlockFlyWeaponDart");

namespace {

constexpr float DartSeconds = 0.2f, DegreesOffAim = 5, ShorterLife = 1;

}  // namespace

void BlockFlyWeaponDart::FirstFrame() {
    BlockFlyWeapon::FirstFrame();
    if (!isMaster) return;
    // The master's Fly never reaches the base class, so nothing there switches the collider on
    // again.
    tf_root->SetActive(false);
    cd2d->SetEnabled(false);
}

void BlockFlyWeaponDart::Fly() {
    if (!isMaster) return BlockFlyWeapon::Fly();
    lifeTime += Time::Delta();
    // Darts are due at 0.2, 0.4, 0.6 seconds and so on, at most one a frame.
    if (lifeTime < DartSeconds * float(weapon_num + 1)) return;
    CreateWeapon();
    if (++weapon_num >= num) Died();
}

void BlockFlyWeaponDart::CreateWeapon() {
    const Ref<BlockFlyWeaponDart> dart = MonsterWeaponResController::GetFlyWeaponDarts(pos, num);
    // Aims anew for each dart, so a volley follows a moving hero.
    dart->Launch(pos, AngleToHero(pos) + DegreesOffAim);
    dart->atk = atk;
    dart->speed = Speed();
    dart->isMaster = false;
    dart->td = td - ShorterLife;
}

}  // namespace Orvane::Game::Lumbrell::Hero
