// Interface pieces that are used again and again.
#pragma once

#include "foundation/assets/ObjectPool.h"

namespace Orvane::Game::Lumbrell {

// The pool of the running scene's canvas.
class UIObjectPool : public Component {
public:
    // The pool, made at first need under "Canvas/Pools".
    static Ref<UIObjectPool> Instance();
    // Makes its own object the pool's root.
    void Created() override { pool.SetRoot(object); }

    // An active copy, reused if one is parked.
    Ref<Object> GetObject(const Ref<Object> &original) { return pool.GetObject(original); }
    Ref<Object> GetObject(std::string_view path) { return pool.GetObject(path); }
    // Switches the object off until somebody wants one like it.
    void PushObject(const Ref<Object> &object) { pool.PushObject(object); }

private:
    static inline Ref<UIObjectPool> instance;
    NamedPool pool{"UIObjectPool", true};
};

}  // namespace Orvane::Game::Lumbrell
