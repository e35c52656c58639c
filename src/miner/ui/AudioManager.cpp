/*
 * Plays the effects and the music of the mine, each at a volume kept here. playAudio takes both
 * volumes from the user's data; the setters clamp them and pause or resume the channels. Each
 * request for an effect asks IsOn first, so at a sound volume of 0 no clip is started. Closing
 * sounds stop the music, and here only setBackgroundMusic starts it again.
 */
#include "miner/ui/AudioManager.h"

#include "engine/time.h"
#include "miner/player/MinerUser.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(AudioManager, "Miner.AudioManager");

void AudioManager::playAudio() {
    if (!MinerUser::HasData()) return;
    setBackgroundMusic(MinerUser::Data().music);
    setSound(MinerUser::Data().sound);
}

void AudioManager::setBackgroundMusic(float volume) {
    // Kept even without a background channel. 1.5 becomes 1 and -0.2 becomes 0, which then counts
    // as switched off.
    backgroundMusicVolume = Clamp01(volume);
    if (!AudioSourceBackground) return;
    if (backgroundMusicVolume == 0) return AudioSourceBackground->Pause(true);
    AudioSourceBackground->SetVolume(backgroundMusicVolume);
    AudioSourceBackground->Pause(false);
    // Lifting the pause is not enough for music that has not begun or that PlayEnd has stopped.
    if (!AudioSourceBackground->IsPlaying()) AudioSourceBackground->Play();
}

void AudioManager::setSound(float volume) {
    soundVolume = Clamp01(volume);
    // This pauses or resumes but sets no volume: PlayOn hands the new one to a channel with its
    // next clip.
    for (const Ref<AudioSource> &channel : {audioSource, audioSourceCollision, audioSourcePlayer, AudioSourceSmashed})
        if (channel) channel->Pause(soundVolume == 0);
}

void AudioManager::PlayOn(const Ref<AudioSource> &channel, const std::string &clip, float volume) {
    if (!channel) return;
    channel->SetVolume(volume);
    channel->PlayOnce(clip);
}

std::string AudioManager::AnyOf(const std::vector<std::string> &clips) {
    // Without the test an empty list would give the bounds 0 and -1 and an index outside it.
    return clips.empty() ? "" : clips[size_t(Random::Range(0, int(clips.size()) - 1))];
}

void AudioManager::PlayAudio(AudioType type) {
    if (!IsOn()) return;
    const auto main = [this](const std::string &clip) { PlayOn(audioSource, clip, soundVolume); };
    switch (type) {
    case AudioType::Block: return main(AnyOf(audioClipBlock));
    case AudioType::BlockStone: return main(AnyOf(audioClipStone));
    case AudioType::Diamond: return main(audioClipDiamond);
    case AudioType::DiamondDisappear: return main(audioClipDiamondDisappear);
    case AudioType::Rewards: return main(audioClipRewards);
    case AudioType::LightTrace: return main(audioClipLightTrace);
    case AudioType::FlashCrystal: return main(audioClipFlashCrystal);
    case AudioType::JumpUp: return main(audioClipJumpUp);
    case AudioType::JumpDown: return main(audioClipJumpDown);
    case AudioType::Explosion: return main(AnyOf(audioClipExplosion));
    case AudioType::Destroyed: return PlayAudioDestroyed(soundVolume);
    case AudioType::Collision: return PlayOn(audioSourceCollision, AnyOf(audioClipCollision), soundVolume);
    case AudioType::BlockdDisappear:
        if (audioSource) audioSource->SetVolume(soundVolume);
        if (audioSourceCollision && !audioClipCollision.empty()) audioSourceCollision->PlayOnce(AnyOf(audioClipBlock));
        return;
    case AudioType::Sword: return PlayOn(audioSourcePlayer, AnyOf(audioClipSword), soundVolume);
    case AudioType::Smash:
    case AudioType::Recovery: return;
    }
}

void AudioManager::PlayAudioDestroyed(float volume) {
    if (IsOn() && !audioClipDestroyed.empty()) PlayOn(audioSourceCollision, audioClipDestroyed.front(), volume);
}

void AudioManager::PlayEnd(const std::string &clip) {
    if (AudioSourceBackground) AudioSourceBackground->Stop();
    // Closing sounds play at full volume, whatever soundVolume is, as long as it is above 0.
    if (IsOn()) PlayOn(audioSource, clip, 1);
}

void AudioManager::PlayAudioaudioGoldCoin() {
    if (IsOn()) PlayOn(audioSource, audioClipGoldCoin, 1);
}

void AudioManager::PlayAudioSmashed() {
    if (IsOn()) PlayOn(AudioSourceSmashed, audioClipSmashed, soundVolume);
}

void AudioManager::PlayAudioSword(SwordToward toward) {
    if (!IsOn()) return;
    const size_t clip = size_t(toward);
    // A value past right, which is 3, takes a swing by chance. A known direction without a clip
    // stays silent: with two clips, left is 2 and 2 < 2 fails.
    if (clip > size_t(SwordToward::right)) return PlayAudio(AudioType::Sword);
    if (clip < audioClipSword.size()) PlayOn(audioSourcePlayer, audioClipSword[clip], soundVolume);
}

}  // namespace Orvane::Game::Lumbrell::Miner
