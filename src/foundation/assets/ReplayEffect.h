// Plays an effect again that has been played before.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

// Switches it on and starts all particles, trails and clips at and below it anew. Nothing happens without an effect.
void ReplayEffect(const Ref<Object> &effect);
// Replays the effect at a place of the world.
void ReplayEffect(const Ref<Object> &effect, Vec3 position);

}  // namespace Orvane::Game::Lumbrell
