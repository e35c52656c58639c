/*
 * Runs an archer who draws his bow on a timer, while the arrow itself leaves only when the bow's
 * clip calls OnShooting.
 */
#include "defence/units/BlockShooter.h"

#include "defence/battle/KingController.h"
#include "defence/board/guides/Guide.h"
#include "defence/units/ArrowBomb.h"
#include "defence/units/WeaponsController.h"
#include "engine/figure.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BlockShooter, "Defence.BlockShooter");

void BlockShooter::FirstFrame() {
    constexpr float ShieldedHealth = 111;
    BaseEnemy::FirstFrame();
    shieldObj->SetActive(isShield);
    if (isShield) {
        // Without a parent he does not go down with the camp.
        object->SetParent({});
        object->GetBelow<Figure>()->SetOutfit("foe_archer_shield");
        InitHp(ShieldedHealth);
    }
    Run(SearchKing());
}

Routine BlockShooter::SearchKing() {
    co_await Random::Range(3.f, 5.f);
    while (true) {
        // While a guide is shown he skips the draw, but the wait of 5 to 8 seconds runs on.
        if (!Guide::IsAnyShown()) PlayBowAnim(DirectionType::Right);
        co_await Random::Range(5.f, 8.f);
    }
}

void BlockShooter::Shooting() {
    // Even a shielded archer, who aims at a tower, holds his fire without a king.
    Ref<BaseBlock> aim = KingController::Get();
    if (!aim) return;
    if (isShield) aim = WeaponsController::GetWeapon(0, true);
    const Ref<Object> arrow = WeaponsController::GetShooterArrow();
    arrow->SetPosition(Position());
    arrow->Get<ArrowBomb>()->Shooting(aim, this, true, isShield, 1);
}

}  // namespace Orvane::Game::Lumbrell::Defence
