/*
 * Keeps a block's place in the grid apart from its picture. resetPos moves the block in the map
 * and notes the height to fall to, and adjustPosition puts the picture there; in between,
 * isThrough compares the two. init and hit look after its health and the bronze shell.
 */
#include "miner/core/Block.h"

#include <cmath>

#include "miner/core/DestoryManager.h"
#include "miner/core/MapsController.h"
#include "miner/player/ShakeManager.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Block, "Miner.Block");

void Block::init() {
    Health = blockType == BlockType::block_Bronze ? BronzeHealth : 1;
    if (bronze) bronze->SetActive(true);
    if (ani) ani->Fire("init");
}

void Block::hit() {
    if (bronze) bronze->SetActive(false);
    Health -= 1;
    if (ani) ani->Fire("hit");
}

void Block::resetPos(int y, bool resetCount) {
    // Its own row must be turned away here, or clearing the old cell below would take the block
    // out of the map.
    if (y == Y || y < 0 || y >= MapsController::H) return;
    MovingPosition = MapsController::GetPosY(y);
    if (resetCount) updateCount = 0;
    object->SetParent(ShakeManager::Instance()->object);
    auto &column = MapsController::Map()[size_t(X)];
    if (const Ref<Block> crushed = column[size_t(y)]) DestoryManager::Instance()->Queue(crushed);
    column[size_t(y)] = this;
    column[size_t(Y)] = {};
    Y = y;
}

void Block::adjustPosition() {
    object->SetParent({});
    SetPosition({MapsController::GetPosX(X), MapsController::GetPosY(Y), 2.22f});
}

bool Block::isThrough() const { return std::abs(Position().y - MapsController::GetPosY(Y)) > 0.512f; }

}  // namespace Orvane::Game::Lumbrell::Miner
