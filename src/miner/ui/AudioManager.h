// Every sound of the mine, on five channels.
#pragma once

#include <string>
#include <vector>

#include "engine/fields.h"
#include "engine/sound.h"

namespace Orvane::Game::Lumbrell::Miner {

class AudioManager : public Component {
public:
    ENUM_IN_CLASS(AudioType, Block = 0, BlockStone = 1, Diamond = 2, DiamondDisappear = 3, Rewards = 4, Smash = 5,
                  LightTrace = 6, FlashCrystal = 7, Recovery = 8, JumpUp = 9, JumpDown = 10, Destroyed = 11,
                  Collision = 12, Explosion = 13, BlockdDisappear = 14, Sword = 15)
    ENUM_IN_CLASS(SwordToward, up = 0, down = 1, left = 2, right = 3)

    // The scene's, or one made at first need.
    static Ref<AudioManager> Instance();
    void Created() override { instance = this; }
    void FirstFrame() override { playAudio(); }

    // ---- What the player has switched on
    void playAudio();
    void setBackgroundMusic(float volume);
    void setSound(float volume);

    void PlayAudio(AudioType type);
    void PlayAudioDestroyed(float volume);
    // These end the music.
    void PlayAudioGameOver() { PlayEnd(audioClipGameOver); }
    void PlayAudioGameWin() { PlayEnd(audioClipWin); }
    void PlayAudioScoreCount() { PlayEnd(audioClipScoreCount); }
    void PlayAudioaudioGoldCoin();
    void PlayAudioSmashed();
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
    bool IsOn() const { return soundVolume > 0; }
    void PlayEnd(const std::string &clip);
    static void PlayOn(const Ref<AudioSource> &channel, const std::string &clip, float volume);
    // By chance, but never the last of several.
    static std::string AnyOf(const std::vector<std::string> &clips);

    static inline Ref<AudioManager> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
