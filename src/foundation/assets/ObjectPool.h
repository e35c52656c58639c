// Objects that are used again and again instead of being made and destroyed each time.
#pragma once

#include <algorithm>
#include <deque>
#include <map>
#include <string>
#include <string_view>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

// Things that wait to be used again, the oldest first. Those that somebody destroyed meanwhile are passed over.
template <class T> class Parked {
public:
    // Lets a thing wait.
    void Put(const Ref<T> &thing) { things.push_back(thing); }
    // The one that has waited longest, or nothing.
    Ref<T> Take() {
        while (!things.empty()) {
            const Ref<T> oldest = things.front();
            things.pop_front();
            if (oldest) return oldest;
        }
        return {};
    }
    // Whether a thing waits.
    bool Has(const Ref<T> &thing) const { return std::find(things.begin(), things.end(), thing) != things.end(); }

private:
    std::deque<Ref<T>> things;
};

// Copies of templates, parked under their template's name and kept in the tree below "NAMEPool" of the pool's root. The
// pool outlives the scenes, its objects don't: in a new scene it starts empty.
class NamedPool {
public:
    // With `keepsNames` copies stay "NAME(Clone)".
    explicit NamedPool(std::string_view rootName, bool keepsNames = false)
        : rootName(rootName), keepsNames(keepsNames) {}
    // Stands under this object from now on, instead of making its own.
    void SetRoot(const Ref<Object> &root) { pool = root; }

    // An active copy, reused if one is parked. The caller places it; a reused one stands where it was parked.
    Ref<Object> GetObject(const Ref<Object> &original);
    Ref<Object> GetObject(std::string_view path);
    // Takes "(Clone)" from its name, if the pool does that, and switches it off until somebody wants one like it.
    void PushObject(const Ref<Object> &object);
    // Leaves its name as it is, and hangs it below the holder that is called like it.
    void PushObject_Monster(const Ref<Object> &object);

private:
    // Makes the root where this scene has none.
    void Prepare();
    // A parked copy, switched on; nothing when there is none.
    Ref<Object> TakeParked(const std::string &name);
    // Takes a new copy into the pool's tree.
    Ref<Object> Keep(const std::string &name, const Ref<Object> &copy);
    // The object under which the copies of a name stand.
    Ref<Object> Holder(const std::string &name);
    // Switches a copy off and lets it wait.
    void Park(const std::string &name, const Ref<Object> &object);

    std::string rootName;
    bool keepsNames;
    Ref<Object> pool;
    std::map<std::string, Parked<Object>> objectPool;
};

namespace Hero {
// Weapons, monsters and floating numbers.
struct ObjectPool {
    // The pool; the other operations are those of NamedPool.
    static NamedPool &Instance();
    static Ref<Object> GetObject(const Ref<Object> &original) { return Instance().GetObject(original); }
    static Ref<Object> GetObject(std::string_view path) { return Instance().GetObject(path); }
    static void PushObject(const Ref<Object> &object) { Instance().PushObject(object); }
    static void PushObject_Monster(const Ref<Object> &object) { Instance().PushObject_Monster(object); }
};
}  // namespace Hero

}  // namespace Orvane::Game::Lumbrell
