/*
 * Makes the pool object when the stored reference is empty, and otherwise hands out the same one.
 */
#include "foundation/ui/UIObjectPool.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(UIObjectPool);

Ref<UIObjectPool> UIObjectPool::Instance() {
    if (!instance) instance = NewObject("UIObjectPool", Find("Canvas/Pools"))->Add<UIObjectPool>();
    return instance;
}

}  // namespace Orvane::Game::Lumbrell
