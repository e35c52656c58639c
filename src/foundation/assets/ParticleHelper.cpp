/*
 * Finds the effect's particles now and puts them into the queue, held by reference, five seconds
 * later.
 */
#include "foundation/assets/ParticleHelper.h"

#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(ParticleHelper);

void ParticleHelper::OnRecycle(const Ref<Component> &host, Parked<Particles> &queue) {
    Timer::Schedule(host, 5, [&queue, effect = object->GetBelow<Particles>()] { queue.Put(effect); });
}

}  // namespace Orvane::Game::Lumbrell
