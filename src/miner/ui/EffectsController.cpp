#include "miner/ui/EffectsController.h"

#include "foundation/assets/EffectsController.h"
#include "miner/player/Player.h"
#include "miner/player/PropsManager.h"
#include "miner/ui/AudioManager.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(EffectsController, "Miner.EffectsController");
COMPONENT_NAMED(Particles, "Miner.Particles");
COMPONENT_NAMED(ParticlesLight, "Miner.ParticlesLight");

namespace {

constexpr float Depth = -5;

void DoNothing(bool) {}

}  // namespace

Ref<EffectsController> EffectsController::Instance() {
    if (!instance) instance = NewObject("EffectsController")->Add<EffectsController>();
    return instance;
}

void EffectsController::PlayShockCrystal() {
    const Ref<Player> player = Player::Instance();
    AudioManager::Instance()->PlayAudio(AudioManager::AudioType::FlashCrystal);
    player->PlayNormal();
    PropsManager::Instance()->playShockCrystal(player->X, player->Y, DoNothing);
}

void EffectsController::PlayLight() {
    const Ref<Player> player = Player::Instance();
    AudioManager::Instance()->PlayAudio(AudioManager::AudioType::LightTrace);
    player->PlayNormal();
    PropsManager::Instance()->playLightTrace(player->X, player->Y, DoNothing);
}

void EffectsController::playShockCrystal(float x, float y) {
    if (!particleShockCrystal) {
        particleShockCrystal = Instantiate("Prefab/_Effect/shockCrystal");
        if (particleShockCrystal) particleShockCrystal->SetPosition({x, y, Depth});
        return;
    }
    particleShockCrystal->SetPosition({x, y, Depth});
    // Switching it off and on starts everything in it anew.
    particleShockCrystal->SetActive(false);
    particleShockCrystal->SetActive(true);
}

void EffectsController::playLightTrace(float x, float y) {
    particleLightCrystal = Instantiate("Prefab/_Effect/lightTrace");
    if (!particleLightCrystal) return;
    particleLightCrystal->SetPosition({x, y - 0.2f, Depth});
    if (const Ref<ParticleLightCrystal> sparkle = particleLightCrystal->Get<ParticleLightCrystal>()) sparkle->play();
    Destroy(particleLightCrystal, 3);
}

void Particles::Play() {
    if (particle) particle->Play();
}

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
