// The battle's sounds. They go through the scene's AudioController, which has the two sources and the switches for
// sound and music. Without a SoundController every call does nothing.
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class SoundController : public SceneSingleton<SoundController> {
public:
    // Starts playing the queue.
    void FirstFrame() override;

    // ---- A volume stays for the sounds that follow.
    // A clip of the sound table.
    static void Play(const std::string &clip);
    static void Play(const std::string &clip, float volume);
    // A random swing of a blade, at a random volume.
    static void PlayDao();
    static void PlayLine(float volume) { Play("line_clip", volume); }
    static void PlayShootting(float volume);
    // At most once in 0.2 seconds of the wall clock.
    static void PlayArrow(float volume);
    static void PlaySwords(float volume);
    static void PlayDeaths();
    static void PlayGold() { Play("clipGoldCoin"); }
    static void PlayCounter() { Play("clip_counter"); }
    static void PlayButton() { Play("default_clip"); }

    // ---- What happens to the hero. A crowd of orbs or hits sounds only a few times a second.
    static void PlayOrb();
    static void PlayHurt();
    static void PlayLevelUp() { Play("levelUp_clip", 0.7f); }
    static void PlayCharacter() { Play("hero_character", 0.7f); }
    // The gong, and the boss's music from now on.
    static void PlayBossMusic();

    // Clips that wait their turn: ten a second are played.
    std::deque<std::string> explosionClips;
    std::vector<std::string> clipDaos;

    FIELDS(clipDaos)

private:
    // Plays the clip that has waited longest.
    void PlayQueued();

    // Game time from which the next orb and the next hit may sound.
    double nextOrb = 0, nextHurt = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
