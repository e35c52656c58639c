/*
 * Takes blocks off the field and back into the pools of LoadResource. Queue keeps blocks for
 * Frame, which breaks one at a time, while DestroyBlock breaks at once; both ways end in
 * pushBlock, which parks the block out of sight. Objects without a Block are simply destroyed.
 */
#include "miner/core/DestoryManager.h"

#include <algorithm>

#include "engine/tween.h"
#include "miner/core/Moving.h"
#include "miner/ui/LoadResource.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(DestoryManager, "Miner.DestoryManager");

void DestoryManager::Queue(const Ref<Block> &block) {
    // A block that comes twice could be taken away a second time after its pool has given it out again.
    if (std::find(listDestory.begin(), listDestory.end(), block) == listDestory.end()) listDestory.push_back(block);
}

void DestoryManager::Frame() {
    if (listDestory.empty()) return;
    const Ref<Block> block = listDestory.front();
    listDestory.pop_front();
    DestroyBlock(block);
}

void DestoryManager::pushBlock(const Ref<Block> &block) {
    if (!block) return;
    // A pooled block is given out again, so its fall, its place in the queue and its tweens must
    // end here, or they would act on it in its next cell.
    Moving::Clean(block);
    std::erase(listDestory, block);
    Tweens::Kill(block->object);
    block->object->SetParent({});
    block->SetPosition({-100, -100, 0});
    block->SetActive(false);
    if (LoadResource::Queue *pool = LoadResource::Instance()->QueueOf(block->blockType)) pool->push_back(block);
    else Destroy(block->object);
}

void DestoryManager::destroyObj(const Ref<Object> &object) {
    if (!object) return;
    if (const Ref<Block> block = object->Get<Block>()) pushBlock(block);
    else Destroy(object);
}

void DestoryManager::DestroyBlock(const Ref<Block> &block) {
    if (!block) return;
    // The effect comes first, as pushBlock moves the block away to -100, -100.
    LoadResource::Instance()->loadEffect(block);
    pushBlock(block);
}

}  // namespace Orvane::Game::Lumbrell::Miner
