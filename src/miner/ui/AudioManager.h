// Every sound of the mine.
#pragma once

#include "engine/sound.h"

namespace Orvane::Game::Lumbrell::Miner {

class AudioManager : public Component {
public:
    ENUM_IN_CLASS(AudioType, Block = 0, BlockStone = 1, Diamond = 2, DiamondDisappear = 3, Rewards = 4, Smash = 5,
                  LightTrace = 6, FlashCrystal = 7, Recovery = 8, JumpUp = 9, JumpDown = 10, Destroyed = 11, Collision = 12,
                  Explosion = 13, BlockdDisappear = 14, Sword = 15)
    ENUM_IN_CLASS(SwordToward, up = 0, down = 1, left = 2, right = 3)

    // The scene's own, or one from its template.
    static Ref<AudioManager> Instance();

    void playAudio();
    void setBackgroundMusic(float volume);
    void setSound(float volume);
    void PlayAudio(AudioType type);
    void PlayAudioDestroyed(float volume);
    void PlayAudioGameOver();
    void PlayAudioGameWin();
    void PlayAudioScoreCount();
    void PlayAudioaudioGoldCoin();
    void PlayAudioSmashed();
    void PlayAudioSword(SwordToward toward);
};

}  // namespace Orvane::Game::Lumbrell::Miner
