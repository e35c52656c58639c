// How the weapons answer the battle.
#include "hero/battle/BattleHooks.h"
#include "hero/weapons/HeroWeaponsController.h"
#include "hero/weapons/MagicBombController.h"
#include "hero/weapons/MagicIceFrozenController.h"

namespace Orvane::Game::Lumbrell::Hero {

// Clears both the stored rows and the controllers, as a run lives in both.
FILL(WeaponHooks::reset, [] {
    HeroWeaponUsed::Reset();
    BaseHeroWeaponController::Clean();
});
FILL(WeaponHooks::registerOwn, HeroWeaponUsed::Init);
// Uses Start because HeroWeaponsController::Show would refuse YYD.
FILL(WeaponHooks::showOwn, HeroWeaponsController::Start);

FILL(WeaponHooks::magicBomb,
     [](const DroppedBox &box, Vec3 place, int bombs) { MagicBombController::Get()->Show(box, place, bombs); });
FILL(WeaponHooks::magicIce,
     [](HeroBlockSubType kind, float seconds) { MagicIceFrozenController::Get()->Show(kind, seconds); });
// Asks Instance and not Get, so that a mere question creates no controller.
FILL(WeaponHooks::iceController, [] { return Ref<Component>(MagicIceFrozenController::Instance()); });
// IsFrozen comes first, since FrozenDuration also gives seconds for a circle, and -1 without a
// controller.
FILL(WeaponHooks::newcomerFreeze, []() -> std::optional<float> {
    if (!MagicIceFrozenController::IsFrozen()) return std::nullopt;
    return MagicIceFrozenController::FrozenDuration();
});

}  // namespace Orvane::Game::Lumbrell::Hero
