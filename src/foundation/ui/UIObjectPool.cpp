#include "foundation/ui/UIObjectPool.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(UIObjectPool);

Ref<UIObjectPool> UIObjectPool::Instance() {
    if (!instance) instance = NewObject("UIObjectPool", Find("Canvas/Pools"))->Add<UIObjectPool>();
    return instance;
}

Ref<Object> UIObjectPool::GetObject(const Ref<Object> &original) {
    if (!original) return {};
    const std::string name = original->name;
    if (const Ref<Object> parked = TakeParked(name)) return parked;
    return Keep(name, Instantiate(original));
}

Ref<Object> UIObjectPool::GetObject(const std::string &path) {
    const std::string name = path.substr(path.rfind('/') + 1);
    if (const Ref<Object> parked = TakeParked(name)) return parked;
    return Keep(name, Instantiate(path));
}

void UIObjectPool::PushObject(const Ref<Object> &object) {
    if (!object) return;
    objectPool[Replace(object->name, "(Clone)", "")].push_back(object);
    object->SetActive(false);
}

Ref<Object> UIObjectPool::TakeParked(const std::string &name) {
    std::deque<Ref<Object>> &parked = objectPool[name];
    while (!parked.empty()) {
        const Ref<Object> oldest = parked.front();
        parked.pop_front();
        if (!oldest) continue;
        oldest->SetActive(true);
        return oldest;
    }
    return {};
}

Ref<Object> UIObjectPool::Keep(const std::string &name, const Ref<Object> &copy) {
    if (!copy) return {};
    Ref<Object> container = Find(name + "Pool");
    if (!container) container = NewObject(name + "Pool", object);
    copy->SetParent(container);
    copy->SetActive(true);
    return copy;
}

}  // namespace Orvane::Game::Lumbrell
