/*
 * Hands out copies of templates and takes them back for reuse. Getting a copy first makes sure the
 * root exists, then tries the queue for that name, and instantiates only when nothing usable waits
 * there. Returning one switches it off and queues it by its name without "(Clone)", so that name
 * must still match the template's.
 */
#include "foundation/assets/ObjectPool.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

NamedPool &Hero::ObjectPool::Instance() {
    static NamedPool instance("ObjectPool");
    return instance;
}

Ref<Object> NamedPool::GetObject(const Ref<Object> &original) {
    if (!original) return {};
    Prepare();
    const std::string name = original->name;
    const Ref<Object> parked = TakeParked(name);
    return parked ? parked : Keep(name, Instantiate(original));
}

Ref<Object> NamedPool::GetObject(std::string_view path) {
    Prepare();
    // Without a slash rfind gives npos, and adding 1 wraps to 0, so the whole path is the name;
    // "a/b/Wolf" gives "Wolf".
    const std::string name(path.substr(path.rfind('/') + 1));
    const Ref<Object> parked = TakeParked(name);
    return parked ? parked : Keep(name, Instantiate(path));
}

void NamedPool::PushObject(const Ref<Object> &object) {
    if (!object) return;
    const std::string name = Replace(object->name, "(Clone)", "");
    if (!keepsNames) object->name = name;
    Park(name, object);
}

void NamedPool::PushObject_Monster(const Ref<Object> &object) {
    if (!object) return;
    Park(Replace(object->name, "(Clone)", ""), object);
    // The holder follows the object's current name: "Wolf(Clone)" is queued under "Wolf" but hangs
    // below "Wolf(Clone)Pool".
    if (pool) object->SetParent(Holder(object->name));
}

// What was parked in an earlier scene went with it.
void NamedPool::Prepare() {
    if (pool) return;
    pool = NewObject(rootName);
    objectPool.clear();
}

Ref<Object> NamedPool::TakeParked(const std::string &name) {
    const Ref<Object> oldest = objectPool[name].Take();
    if (oldest) oldest->SetActive(true);
    return oldest;
}

Ref<Object> NamedPool::Keep(const std::string &name, const Ref<Object> &copy) {
    if (!copy) return {};
    if (!keepsNames) copy->name = name;
    copy->SetParent(Holder(name));
    copy->SetActive(true);
    return copy;
}

Ref<Object> NamedPool::Holder(const std::string &name) {
    const Ref<Object> holder = pool->Child(name + "Pool");
    return holder ? holder : NewObject(name + "Pool", pool);
}

// Whoever is handed in twice must not be given to two users.
void NamedPool::Park(const std::string &name, const Ref<Object> &object) {
    Parked<Object> &parked = objectPool[name];
    // An active copy is taken to be in use, so the queue is searched only when it is already off.
    if (object->IsActiveSelf() || !parked.Has(object)) parked.Put(object);
    object->SetActive(false);
}

}  // namespace Orvane::Game::Lumbrell
