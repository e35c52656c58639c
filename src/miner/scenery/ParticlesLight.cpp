/*
 * Starts an orb's effect together with its trail, and hides both on stop. Without a trail play
 * does nothing at all, while a missing orb only leaves out its effect.
 */
#include "miner/scenery/ParticlesLight.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(ParticlesLight, "Miner.ParticlesLight");

void ParticlesLight::play() {
    if (!particleArcaneTrail) return;
    particleArcaneTrail->SetActive(true);
    if (const Ref<::Particles> orb = particleArcaneOrb ? particleArcaneOrb->Get<::Particles>() : Ref<::Particles>())
        orb->Play();
}

void ParticlesLight::stop() {
    for (const Ref<Object> &part : {particleArcaneOrb, particleArcaneTrail})
        if (part) part->SetActive(false);
}

}  // namespace Orvane::Game::Lumbrell::Miner
