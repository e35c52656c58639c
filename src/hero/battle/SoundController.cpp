/*
 * Plays the battle's sounds through AudioController, and stays silent when the scene has no
 * SoundController. Explosion clips wait in a queue that a timer empties one by one. Orb and hurt
 * sounds are thinned out by IsDue, which refuses what comes too soon, and the others are passed on
 * at once.
 */
#include "hero/battle/SoundController.h"

#include "engine/time.h"
#include "foundation/ModeHooks.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(SoundController, "Hero.SoundController");

namespace {

constexpr float QueueSeconds = 0.1f, OrbSeconds = 0.09f, HurtSeconds = 0.3f;
constexpr float OrbVolume = 0.4f, HurtVolume = 0.6f, GongVolume = 0.9f;

// Whether a moment has come; if so, the next one is so many seconds away.
bool IsDue(double &moment, float seconds) {
    // After a hurt sound at 10.0 seconds, requests before 10.3 are dropped; a dropped one doesn't
    // move the moment.
    if (Time::Now() < moment) return false;
    moment = Time::Now() + seconds;
    return true;
}

}  // namespace

void SoundController::FirstFrame() {
    ModeHooks::soundStarted();
    // One clip each tenth of a second: five explosions queued together are spread over about half
    // a second.
    Every(QueueSeconds, QueueSeconds, [this] { PlayQueued(); });
}

void SoundController::PlayQueued() {
    if (explosionClips.empty()) return;
    Play(explosionClips.front());
    explosionClips.pop_front();
}

void SoundController::Play(const std::string &clip) {
    if (instance) AudioController::Get()->Play(clip);
}

void SoundController::Play(const std::string &clip, float volume) {
    // The volume belongs to the source, not to the clip, so it is set before the clip starts.
    if (instance) AudioController::Get()->audioSource->SetVolume(volume);
    Play(clip);
}

void SoundController::PlayDao() {
    if (!instance) return;
    const float volume = Random::Range(0.1f, 0.5f);
    Play(Random::Pick(instance->clipDaos), volume);
}

void SoundController::PlayShootting(float volume) {
    if (instance) AudioController::PlayShootting(volume);
}

void SoundController::PlayArrow(float volume) {
    if (instance) AudioController::PlayArrow(volume);
}

void SoundController::PlaySwords(float volume) {
    if (instance) AudioController::PlaySwords(volume);
}

void SoundController::PlayDeaths() {
    if (instance) AudioController::PlayDeaths();
}

void SoundController::PlayOrb() {
    if (instance && IsDue(instance->nextOrb, OrbSeconds)) Play("hero_orb", OrbVolume);
}

void SoundController::PlayHurt() {
    if (instance && IsDue(instance->nextHurt, HurtSeconds)) Play("hero_hurt", HurtVolume);
}

void SoundController::PlayBossMusic() {
    if (!instance) return;
    Play("hero_warning", GongVolume);
    const Ref<AudioController> audio = AudioController::Get();
    // The boss's track is set even with the music off; only starting it depends on the setting.
    audio->loopAudioSource->sound = "hero_boss";
    if (audio->IsMusicEnabled()) audio->PlayMusic();
}

}  // namespace Orvane::Game::Lumbrell::Hero
