#include "miner/core/DestoryManager.h"

#include <algorithm>

#include "engine/tween.h"
#include "miner/core/Moving.h"
#include "miner/ui/LoadResource.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Miner::DestoryManager, "Miner.DestoryManager");

Ref<DestoryManager> DestoryManager::Instance() {
    if (!instance) instance = NewObject("DestoryManager")->Add<DestoryManager>();
    return instance;
}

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
    Moving::Clean(block);
    std::erase(listDestory, block);
    Tweens::Kill(block->object);
    block->object->SetParent({});
    block->SetPosition({-100, -100, 0});
    block->SetActive(false);
    const Ref<LoadResource> pools = LoadResource::Instance();
    if (auto *pool = pools ? pools->QueueOf(block->blockType) : nullptr) pool->push_back(block);
    else Destroy(block->object);
}

void DestoryManager::destroyObj(const Ref<Object> &object) {
    if (!object) return;
    if (const Ref<Block> block = object->Get<Block>()) pushBlock(block);
    else Destroy(object);
}

void DestoryManager::DestroyBlock(const Ref<Block> &block) {
    if (!block) return;
    if (const Ref<LoadResource> effects = LoadResource::Instance()) effects->loadEffect(block);
    pushBlock(block);
}

}  // namespace Orvane::Game::Lumbrell::Miner
