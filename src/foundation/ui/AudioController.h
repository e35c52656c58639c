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
    // Whether sound is on.
    static bool IsEnabled();
    static bool IsOn() { return IsEnabled(); }
    static bool IsMuted() { return !IsEnabled(); }
    // Stores the switch and applies it.
    void SetEnabled(bool enabled);
    // Mutes both sources, or lets them sound, as the switch says.
    void UpdateSetting();
    // The sound button: turns the switch over and answers whether it is on now.
    static bool OnOffMusic();
    // Whether music is on.
    bool IsMusicEnabled() const;
    bool IsMusicMuted() const { return !IsMusicEnabled(); }
    // Stores that switch and applies it.
    static void SetMusicEnabled(bool enabled);
    // Starts or stops the music, as its switch says.
    void MusicUpdateSetting();
    // Starts the music.
    void PlayMusic();
    // Stops the music and the effects.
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
    // A random shot.
    static void PlayShootting(float volume);
    // A random clash of swords.
    static void PlaySwords(float volume);
    // A random cry, at a random volume.
    static void PlayDeaths();

    // Plays a clip once.
    void Play(const std::string &clip);
    // Starts a source of the caller's own, while sound is on.
    void Play(const Ref<AudioSource> &source);

    // Applies the switches.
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
