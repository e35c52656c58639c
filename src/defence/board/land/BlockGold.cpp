/*
 * While the coin lies there, its land is marked MainGold; GainFee sets the land back to Empty
 * before it destroys the coin. OnClick only adds the coin display, so GainFee can also run alone.
 */
#include "defence/board/land/BlockGold.h"

#include "app/GameMaster.h"
#include "defence/board/PickItemsController.h"
#include "empire/army/DefenseLevel.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BlockGold, "Defence.BlockGold");

void BlockGold::FirstFrame() {
    if (parent) parent->sub_type = BlockPropType::MainGold;
}

void BlockGold::OnClick() {
    Defence::PickItemsController::ShowCoins();
    GainFee();
}

void BlockGold::GainFee() {
    if (parent) parent->sub_type = BlockPropType::Empty;
    DefenseLevel::AddGold(float(gold));
    Destroy(object);
}

void BlockGold::PlayAnim(int num) { GameMaster::PlayCollectGoldAnim(Camera::WorldToScreen(Position()), num, 16); }

}  // namespace Orvane::Game::Lumbrell
