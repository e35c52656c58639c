/*
 * Plays effects through one source and looped music through another, under two stored switches.
 * The static calls look up the scene's controller, set a volume if they have one and start a clip
 * on the shared effects source. The sound switch works by muting both sources, the music switch by
 * starting or stopping the loop. Battlefield and arrow sounds are also held back by static state,
 * which belongs to no single controller.
 */
#include "foundation/ui/AudioController.h"

#include "engine/time.h"
#include "foundation/ModeHooks.h"
#include "foundation/ui/Timer.h"
#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(AudioController);

namespace {

constexpr std::string_view SoundKey = "sound_enabled", MusicKey = "music_enabled";

// Starts one of the controller's clips.
void PlayClip(std::string AudioController::*clip) {
    // The clip comes as a pointer to a member, so it is read only once a controller is known to
    // exist.
    if (const Ref<AudioController> controller = AudioController::Get()) controller->Play((*controller).*clip);
}
// Starts one of the controller's clips at a volume.
void PlayClip(std::string AudioController::*clip, float volume) {
    // The volume belongs to the shared source, so it has to be set before the clip starts.
    if (const Ref<AudioController> controller = AudioController::Get()) controller->audioSource->SetVolume(volume);
    PlayClip(clip);
}

// Starts any clip of a list.
void PlayAny(std::vector<std::string> AudioController::*clips) {
    const Ref<AudioController> controller = AudioController::Get();
    if (controller) controller->Play(Random::Pick((*controller).*clips));
}
// Starts any clip of a list at a volume.
void PlayAny(std::vector<std::string> AudioController::*clips, float volume) {
    if (const Ref<AudioController> controller = AudioController::Get()) controller->audioSource->SetVolume(volume);
    PlayAny(clips);
}

// Ten of them are as loud as any more.
float VolumeOf(int num) { return num < 10 ? float(num) / 10 * 0.66f : 0.666f; }

}  // namespace

void AudioController::FirstFrame() {
    UpdateSetting();
    if (IsMusicMuted()) loopAudioSource->Stop();
    // Comes last, so that whatever is hooked in here finds both switches applied.
    ModeHooks::soundStarted();
}

// Sound counts as on as long as nothing has been stored.
bool AudioController::IsEnabled() { return PlayerPrefsUtils::GetBool(SoundKey, true); }

void AudioController::SetEnabled(bool enabled) {
    PlayerPrefsUtils::SetBool(SoundKey, enabled);
    UpdateSetting();
}

// Reads the stored switch instead of taking a value, so callers have to store the new one first.
void AudioController::UpdateSetting() { audioSource->muted = loopAudioSource->muted = IsMuted(); }

bool AudioController::OnOffMusic() {
    // Without a controller the stored switch stays as it is, so a false answer does not prove that
    // sound was turned off.
    if (!instance) return false;
    const bool on = !IsEnabled();
    PlayerPrefsUtils::SetBool(SoundKey, on);
    if (on) instance->PlayMusic();
    else instance->StopMusic();
    instance->UpdateSetting();
    return on;
}

bool AudioController::IsMusicEnabled() const { return PlayerPrefsUtils::GetBool(MusicKey, true); }

void AudioController::SetMusicEnabled(bool enabled) {
    if (!instance) return;
    PlayerPrefsUtils::SetBool(MusicKey, enabled);
    instance->MusicUpdateSetting();
}

void AudioController::MusicUpdateSetting() {
    if (IsMusicEnabled()) PlayMusic();
    else StopMusic();
}

void AudioController::PlayMusic() { loopAudioSource->Play(); }

void AudioController::StopMusic() {
    audioSource->Stop();
    loopAudioSource->Stop();
}

void AudioController::Play(const std::string &clip) { audioSource->PlayOnce(clip); }

void AudioController::Play(const Ref<AudioSource> &source) {
    // The caller's source is not among those that UpdateSetting mutes, so the switch is asked here
    // at each start. A source that is already playing is not affected by a later change.
    if (instance && source && IsEnabled()) source->Play();
}

void AudioController::PlayButton() { PlayClip(&AudioController::default_clip); }
void AudioController::PlayWin() { PlayClip(&AudioController::win_clip); }
void AudioController::PlayLose() { PlayClip(&AudioController::lose_clip); }
void AudioController::PlayGold() { PlayClip(&AudioController::goldCoin_clip); }
void AudioController::PlayLine() { PlayClip(&AudioController::line_clip); }
void AudioController::PlaySuccessIdiom() { PlayClip(&AudioController::successidiom_clip); }
void AudioController::PlayBomb() { PlayClip(&AudioController::bomb_clip); }
void AudioController::PlayExplosions() { PlayAny(&AudioController::explosions); }
// The number is ignored; the volume is fixed.
void AudioController::PlayHorse(int) { PlayClip(&AudioController::horse, 0.33f); }
// A number of 5 gives a volume of 0.33, and 10 or more give 0.666.
void AudioController::PlayJump(int num) { PlayClip(&AudioController::jump_clip, VolumeOf(num)); }
void AudioController::PlayShootting(float volume) { PlayAny(&AudioController::lines, volume); }
void AudioController::PlaySwords(float volume) { PlayAny(&AudioController::swords, volume); }
void AudioController::PlayDeaths() { PlayAny(&AudioController::deaths, Random::Range(0.3f, 0.5f)); }

void AudioController::PlayBattlefield(int num) {
    // The controller is tested before the flag is set, so a call that can play nothing does not
    // block the next 3 seconds.
    if (isPlayBattlefield || !instance) return;
    isPlayBattlefield = true;
    Timer::Schedule(3, [] { isPlayBattlefield = false; });
    PlayClip(&AudioController::battlefield_clip, VolumeOf(num));
}

void AudioController::PlayArrow(float volume) {
    // After a sound at 10.0 a call at 10.1 is dropped and one at 10.3 plays. If the clock then
    // reads 9.0, the call plays too and the count goes on from there.
    const double now = WallClock::Now();
    // A clock that was set back must not silence the archers.
    if (!instance || (now >= time && now - time < 0.2)) return;
    PlayClip(&AudioController::arrow_clip, volume);
    // Stored only when a sound was started, so dropped calls do not prolong the silence.
    time = now;
}

}  // namespace Orvane::Game::Lumbrell
