/*
 * Hands a tap to the block above the collider, and first keeps its screen point in a static that
 * the instances share, from which `ShowCoins` later starts the coins.
 */
#include "defence/board/PickItemsController.h"

#include "app/GameMaster.h"
#include "defence/board/BaseBlock.h"
#include "defence/board/BoardMode.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(PickItemsController, "Defence.PickItemsController");

void PickItemsController::Tapped(Vec2 world) {
    if (!BoardMode::Current().TapsAllowed()) return;
    touchPoint = Camera::WorldToScreen(world);
    object->GetAbove<BaseBlock>()->OnPicked();
}

void PickItemsController::ShowCoins() {
    constexpr int Coins = 8, Spread = 8;
    GameMaster::PlayCollectGoldAnim(touchPoint, Coins, Spread);
}

}  // namespace Orvane::Game::Lumbrell::Defence
