// Sounds and music, made by a small synthesiser from assets/sounds/sounds.tsv. Without a device nothing is heard.
#pragma once

#include <string>
#include <string_view>

#include "engine/object.h"

namespace Sound {
bool Exists(std::string_view name);
// One-shots overlap.
void Play(std::string_view name, float volume = 1);
// One piece at a time, without end; the same one goes on uncut. An empty name stops it.
void PlayMusic(std::string_view name, float volume = 1);
void SetMusicVolume(float volume);
void PauseMusic(bool paused);
const std::string &Music();
// What was played since the start, the last one first: tests look here.
const std::string &LastPlayed();
int PlayedCount();
}  // namespace Sound

// A source on an object: one sound at a time, stopped with the object.
class AudioSource : public Component {
public:
    std::string sound;
    float volume = 1;
    bool loop = false, muted = false, playAtOnce = false;
    void Play();
    // Beside what already sounds.
    void PlayOnce(std::string_view sound, float volume = 1);
    void Stop();
    void Pause(bool paused);
    bool IsPlaying() const;
    void SetVolume(float value);
    void Enabled() override;
    void Disabled() override;

    FIELDS(sound, volume, loop, muted, playAtOnce)

    int channel = -1;
};
