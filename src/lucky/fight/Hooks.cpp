// What the board and the screens want of the fight. In a scene without the arena nothing of it happens.
#include "lucky/board/ThemeHooks.h"
#include "lucky/fight/EnemyController.h"
#include "lucky/fight/LuckyPlayerController.h"
#include "lucky/fight/WeaponController.h"
#include "lucky/ui/ScreenHooks.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// Gives the player a weapon.
void AddWeapon(PropType type, int level) {
    if (WeaponController::Get()) WeaponController::Add(type, LuckyWeaponLevelType(level));
}

// The reels begin to roll.
void OnSpin() {
    if (!EnemyController::Get()) return;
    EnemyController::OnSpin();
    LuckyPlayerController::SetRolling(true);
}

// The enemies walk, and the weapons answer.
void OnSpinFinished() {
    if (!EnemyController::Get()) return;
    LuckyPlayerController::SetRolling(false);
    LuckyPlayerController::SetEnableEnemys(true);
    WeaponController::OnPlay();
}

// Puts the avatar on the main role's cell.
void PlaceAvatar(BlockSymbol &cell) {
    if (EnemyController::Get()) LuckyPlayerController::StandOn(cell);
}

// The rule text on a weapon's card.
std::string WeaponNote(PropType type, int level) {
    const LuckyWeapon::Row row = LuckyWeapon::GetWeapon(type, LuckyWeaponLevelType(level));
    return row ? row->note : "";
}

}  // namespace

FILL(FightHooks::initWeapons, WeaponController::Init);
FILL(FightHooks::addWeapon, AddWeapon);
FILL(FightHooks::nextWeaponLevel, [](PropType type) { return int(WeaponController::GetWeaponLevelType(type)); });
FILL(FightHooks::onSpin, OnSpin);
FILL(FightHooks::onSpinFinished, OnSpinFinished);
FILL(FightHooks::placeAvatar, PlaceAvatar);

FILL(ScreenHooks::avatarHealth, LuckyPlayerController::HpValue);
FILL(ScreenHooks::weapons, WeaponController::GetWeapons);
FILL(ScreenHooks::weaponNote, WeaponNote);

}  // namespace Orvane::Game::Lumbrell::Lucky
