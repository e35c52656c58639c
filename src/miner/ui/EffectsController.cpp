/*
 * Starts the shock and the light crystal and shows their particles. The static methods play the
 * sound, call PlayNormal on the player and hand the player's X and Y to PropsManager; the other
 * two only replay particles at a given point.
 */
#include "miner/ui/EffectsController.h"

#include "foundation/assets/ReplayEffect.h"
#include "miner/player/Player.h"
#include "miner/player/PropsManager.h"
#include "miner/ui/AudioManager.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(EffectsController, "Miner.EffectsController");

namespace {

constexpr float Depth = -5;

}  // namespace

void EffectsController::PlayShockCrystal() {
    const Ref<Player> player = Player::Instance();
    AudioManager::Instance()->PlayAudio(AudioManager::AudioType::FlashCrystal);
    player->PlayNormal();
    PropsManager::Instance()->playShockCrystal(player->X, player->Y, {});
}

void EffectsController::PlayLight() {
    const Ref<Player> player = Player::Instance();
    AudioManager::Instance()->PlayAudio(AudioManager::AudioType::LightTrace);
    player->PlayNormal();
    PropsManager::Instance()->playLightTrace(player->X, player->Y, {});
}

void EffectsController::playShockCrystal(float x, float y) {
    // Made at the first shock and used again, or made anew if it is gone.
    if (!particleShockCrystal) particleShockCrystal = Instantiate("Prefab/_Effect/shockCrystal");
    ReplayEffect(particleShockCrystal, {x, y, Depth});
}

void EffectsController::playLightTrace(float x, float y) {
    particleLightCrystal = Instantiate("Prefab/_Effect/lightTrace");
    ReplayEffect(particleLightCrystal, {x, y - 0.2f, Depth});
    // Each flash has its own object, so an earlier one can finish while the next plays.
    Destroy(particleLightCrystal, 3);
}

}  // namespace Orvane::Game::Lumbrell::Miner
