// Sounds and music, made by a small synthesiser from assets/sounds/sounds.tsv and music.tsv. Without a device nothing
// is heard, and everything else is the same.
#pragma once

#include <string>
#include <string_view>

#include "engine/object.h"

namespace Sound {
// Called once by a game that has a window; says in one line when there is no device.
void OpenDevice();
// Whether there is a sound or a piece of this name.
bool Exists(std::string_view name);
// Plays a sound once, beside all others.
void Play(std::string_view name, float volume = 1);
// The piece that plays now, on any source.
const std::string &Music();
// The sound that was played last, without music and what was muted: tests look here.
const std::string &LastPlayed();
// How many such sounds were played since the start.
int PlayedCount();
}  // namespace Sound

// A source on an object: one sound at a time, or a piece of music, stopped with the object.
class AudioSource : public Component {
public:
    std::string sound;
    float volume = 1;
    bool loop = false, muted = false, playAtOnce = false;
    // Plays `sound` from its beginning, in place of the one before.
    void Play();
    // Beside what already sounds, at a share of this source's volume.
    void PlayOnce(std::string_view sound, float volume = 1);
    // Fades out all that it plays.
    void Stop();
    // Holds its sound, or lets it go on.
    void Pause(bool paused);
    // Whether its sound has begun and is neither over nor paused.
    bool IsPlaying() const;
    // Sets the volume, from 0 to 1.
    void SetVolume(float value);
    // Plays if `playAtOnce` is set.
    void Enabled() override;
    // Tells the mixer of a changed volume.
    void LateFrame() override;
    // Stops.
    void Disabled() override;

    FIELDS(sound, volume, loop, muted, playAtOnce)
    METHODS(Play, Stop)

private:
    // Its number in the mixer, given when it is first needed.
    int Channel();

    int channel = 0;
    bool playing = false, paused = false;
    // The volume that the mixer knows of; the fields may be written at any time.
    float heard = 1;
    // Unscaled game time at which the sound will have ended, or what was left of it when it was paused.
    double end = 0;
};
