// The sounds of a scene. Without a controller in the scene every call does nothing.
#pragma once

#include <string>
#include <vector>

#include "engine/sound.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class AudioController : public SceneSingleton<AudioController> {
public:
    // ---- Switches, kept from one run to the next. The first silences everything, music too.
    static bool IsEnabled();
    static bool IsOn() { return IsEnabled(); }
    static bool IsMuted() { return !IsEnabled(); }
    void SetEnabled(bool enabled);
    void UpdateSetting();
    // The sound button: turns the switch over and answers whether it is on now.
    static bool OnOffMusic();
    bool IsMusicEnabled() const;
    bool IsMusicMuted() const { return !IsMusicEnabled(); }
    static void SetMusicEnabled(bool enabled);
    void MusicUpdateSetting();
    void PlayMusic();
    void StopMusic();

    // ---- Effects. Those that take or set a volume leave it set for all that follow.
    static void PlayButton();
    static void PlayWin();
    static void PlayLose();
    static void PlayGold();
    static void PlayLine();
    static void PlaySuccessIdiom();
    static void PlayBomb();
    static void PlayExplosions();
    static void PlayHorse(int num);
    static void PlayJump(int num);
    // At most once in 3 seconds.
    static void PlayBattlefield(int num);
    // At most once in 0.2 seconds of the wall clock.
    static void PlayArrow(float volume);
    static void PlayShootting(float volume);
    static void PlaySwords(float volume);
    static void PlayDeaths();

    void Play(const std::string &clip);
    void Play(const Ref<AudioSource> &source);

    void FirstFrame() override;

    Ref<AudioSource> audioSource, loopAudioSource;
    std::string default_clip = "default_clip", battlefield_clip = "battlefield_clip", bomb_clip = "bomb_clip",
                arrow_clip = "arrow_clip", horse = "horse", successidiom_clip = "successidiom_clip",
                win_clip = "win_clip", lose_clip = "lose_clip", jump_clip = "jump_clip", line_clip = "line_clip",
                goldCoin_clip = "goldCoin_clip";
    std::vector<std::string> explosions, lines, swords, deaths;

    FIELDS(audioSource, loopAudioSource, default_clip, battlefield_clip, bomb_clip, arrow_clip, horse,
           successidiom_clip, win_clip, lose_clip, jump_clip, line_clip, goldCoin_clip, explosions, lines, swords,
           deaths)

private:
    static inline bool isPlayBattlefield = false;
    static inline double time = 0;
};

}  // namespace Orvane::Game::Lumbrell
