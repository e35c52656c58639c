#include "foundation/assets/ReplayEffect.h"

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell {

void ReplayEffect(const Ref<Object> &effect) {
    if (!effect) return;
    effect->SetActive(false);
    effect->SetActive(true);
    // Some particles wait to be told, also when they are switched on.
    for (const Ref<Particles> &particles : effect->GetAllBelow<Particles>(false)) particles->Play();
}

void ReplayEffect(const Ref<Object> &effect, Vec3 position) {
    if (effect) effect->SetPosition(position);
    ReplayEffect(effect);
}

}  // namespace Orvane::Game::Lumbrell
