// Sounds and music, made by a small synthesiser from assets/sounds/sounds.tsv and music.tsv. Without a device nothing
// is heard, and everything else is the same.
#pragma once

#include <string>
#include <string_view>

#include "engine/object.h"

namespace Sound {
// Called once by a game that has a window; says in one line when there is no device.
void OpenDevice();
bool Exists(std::string_view name);
// One-shots overlap.
void Play(std::string_view name, float volume = 1);
// The piece that plays now, on any source.
const std::string &Music();
// What was played since the start, without music and what was muted: tests look here.
const std::string &LastPlayed();
int PlayedCount();
}  // namespace Sound

// A source on an object: one sound at a time, or a piece of music, stopped with the object.
class AudioSource : public Component {
public:
    std::string sound;
    float volume = 1;
    bool loop = false, muted = false, playAtOnce = false;
    void Play();
    // Beside what already sounds, at a share of this source's volume.
    void PlayOnce(std::string_view sound, float volume = 1);
    void Stop();
    void Pause(bool paused);
    bool IsPlaying() const;
    void SetVolume(float value);
    void Enabled() override;
    void LateFrame() override;
    void Disabled() override;

    FIELDS(sound, volume, loop, muted, playAtOnce)
    METHODS(Play, Stop)

private:
    int Channel();

    int channel = 0;
    bool playing = false, paused = false;
    // The volume that the mixer knows of; the fields may be written at any time.
    float heard = 1;
    // Unscaled game time at which the sound will have ended, or what was left of it when it was paused.
    double end = 0;
};
