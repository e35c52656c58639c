// Every sound of the mine, on five channels.
#pragma once

#include <string>
#include <vector>

#include "engine/fields.h"
#include "engine/sound.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class AudioManager : public LazySingleton<AudioManager> {
public:
    static constexpr std::string_view Template = "Prefab/AudioManager";

    ENUM_IN_CLASS(AudioType, Block = 0, BlockStone = 1, Diamond = 2, DiamondDisappear = 3, Rewards = 4, Smash = 5,
                  LightTrace = 6, FlashCrystal = 7, Recovery = 8, JumpUp = 9, JumpDown = 10, Destroyed = 11,
                  Collision = 12, Explosion = 13, BlockdDisappear = 14, Sword = 15)
    ENUM_IN_CLASS(SwordToward, up = 0, down = 1, left = 2, right = 3)

    // Starts the music, unless it is switched off.
    void FirstFrame() override { playAudio(); }

    // ---- What the player has switched on
    // Applies both switches of the miner's row.
    void playAudio();
    // Plays the music at a volume; 0 pauses it.
    void setBackgroundMusic(float volume);
    // Sets the volume of all effects; 0 silences them.
    void setSound(float volume);

    // Plays the sound of an event on its channel.
    void PlayAudio(AudioType type);
    // The crash of many blocks, at a volume of its own.
    void PlayAudioDestroyed(float volume);
    // These end the music.
    void PlayAudioGameOver() { PlayEnd(audioClipGameOver); }
    void PlayAudioGameWin() { PlayEnd(audioClipWin); }
    void PlayAudioScoreCount() { PlayEnd(audioClipScoreCount); }
    // The chink of gathered coins.
    void PlayAudioaudioGoldCoin();
    // A block on the miner's head.
    void PlayAudioSmashed();
    // The swing of the pickaxe in a direction.
    void PlayAudioSword(SwordToward toward);

    Ref<AudioSource> audioSource, audioSourceCollision, audioSourcePlayer, AudioSourceSmashed, AudioSourceBackground;
    std::vector<std::string> audioClipBlock, audioClipStone, audioClipDestroyed, audioClipExplosion, audioClipCollision,
        audioClipSword;
    std::string audioClipDiamond, audioClipDiamondDisappear, audioClipRewards, audioClipLightTrace,
        audioClipFlashCrystal, audioClipJumpUp, audioClipJumpDown, audioClipSmashed, audioClipGameOver, audioClipWin,
        audioClipScoreCount, audioClipGoldCoin;
    float soundVolume = 1, backgroundMusicVolume = 1;

    FIELDS(audioSource, audioSourceCollision, audioSourcePlayer, AudioSourceSmashed, AudioSourceBackground,
           audioClipBlock, audioClipStone, audioClipDestroyed, audioClipExplosion, audioClipCollision, audioClipSword,
           audioClipDiamond, audioClipDiamondDisappear, audioClipRewards, audioClipLightTrace, audioClipFlashCrystal,
           audioClipJumpUp, audioClipJumpDown, audioClipSmashed, audioClipGameOver, audioClipWin, audioClipScoreCount,
           audioClipGoldCoin, soundVolume, backgroundMusicVolume)

private:
    // Whether effects are heard.
    bool IsOn() const { return soundVolume > 0; }
    // Stops the music and plays a closing sound.
    void PlayEnd(const std::string &clip);
    // Plays a clip beside what the channel already plays.
    static void PlayOn(const Ref<AudioSource> &channel, const std::string &clip, float volume);
    // By chance, but never the last of several.
    static std::string AnyOf(const std::vector<std::string> &clips);
};

}  // namespace Orvane::Game::Lumbrell::Miner
