// A component of which a scene has one, reached from everywhere through T::Get().
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

// Registers itself when its scene makes it; a later one takes the place of an earlier one. Get() never makes one.
template <class T> class SceneSingleton : public Component {
public:
    static Ref<T> Get() { return instance; }
    void Created() override { instance = static_cast<T *>(this); }

protected:
    static inline Ref<T> instance;
};

}  // namespace Orvane::Game::Lumbrell
