/*
 * Passes Play on to an engine effect, which may be unset.
 */
#include "miner/scenery/Particles.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Particles, "Miner.Particles");

void Particles::Play() {
    if (particle) particle->Play();
}

}  // namespace Orvane::Game::Lumbrell::Miner
