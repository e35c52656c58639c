// Marks an effect that returns to its pool by itself.
#pragma once

#include "engine/draw.h"
#include "foundation/assets/ObjectPool.h"

namespace Orvane::Game::Lumbrell {

class ParticleHelper : public Component {
public:
    // Puts this object's effect back 5 seconds from now. The pool belongs to the host and goes with it.
    void OnRecycle(const Ref<Component> &host, Parked<Particles> &queue);
};

}  // namespace Orvane::Game::Lumbrell
