/*
 * Turns calls of the game into orders for one mixer, which SDL's audio thread drains into the
 * device. Sources get a channel of their own when they first need it, while loose sounds share a
 * common one. The game's side keeps its own account of what plays and until when, by the unscaled
 * clock, and asks the mixer nothing. Without a device orders are dropped, but that account goes
 * on, so the game behaves the same in silence.
 */
#include "engine/sound.h"

#include <SDL.h>
#include <fcntl.h>
#include <unistd.h>

#include <cstdlib>
#include <functional>
#include <limits>
#include <utility>

#include "engine/internal/events.h"
#include "engine/internal/mixer.h"
#include "engine/log.h"
#include "engine/time.h"

namespace {

constexpr int OneShots = 0;
// Counted up before use, so sources start at 1 and 0 can mean "no channel yet" in a source.
int lastChannel = OneShots;

SDL_AudioDeviceID device = 0;
std::string lastPlayed, music;
// The source that plays the music.
int musicChannel = OneShots;
int playedCount = 0;

// The one mixer.
Mixer &TheMixer() {
    // Never freed: the device's thread may still be drawing from it when the program ends.
    static auto *const mixer = new Mixer;
    return *mixer;
}

// Hands an order to the mixer if there is a device.
void Give(Mixer::Order order) {
    if (device) TheMixer().Give(std::move(order));
}

// Whether a sound exists; warns once when it doesn't.
bool Known(std::string_view name) {
    if (Sound::Exists(name)) return true;
    Log::WarnOnce("there is no sound " + std::string(name));
    return false;
}

// Notes a sound as played, for tests.
void Note(std::string_view name) {
    lastPlayed = name;
    ++playedCount;
}

// Runs something whose libraries complain at length on standard error; one line of ours says it all.
void Quietly(const std::function<void()> &run) {
    // Swaps the file descriptor itself, since C libraries write past the C++ streams. The whole
    // process is mute on standard error until it is put back.
    const int kept = dup(STDERR_FILENO), nowhere = open("/dev/null", O_WRONLY | O_CLOEXEC);
    if (nowhere >= 0) dup2(nowhere, STDERR_FILENO);
    run();
    if (kept >= 0) dup2(kept, STDERR_FILENO);
    close(kept);
    close(nowhere);
}

}  // namespace

namespace Sound {

void OpenDevice() {
    if (device) return;
    Synth::Load();
    SDL_AudioSpec wanted{}, given{};
    wanted.freq = Synth::Rate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 1024;
    wanted.callback = [](void *, Uint8 *out, int bytes) {
        // SDL counts bytes, the mixer frames of two floats: 8192 bytes are 1024 frames.
        TheMixer().Mix(reinterpret_cast<float *>(out), bytes / int(2 * sizeof(float)));
    };
    Quietly([&] {
        if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) device = SDL_OpenAudioDevice(nullptr, 0, &wanted, &given, 0);
    });
    if (!device) return Log::Warn(std::string("there is no sound: ") + SDL_GetError());
    // Its thread must not outlive the tables that it reads.
    std::atexit([] { SDL_CloseAudioDevice(device); });
    // SDL opens a device paused, so nothing is drawn before this.
    SDL_PauseAudioDevice(device, 0);
}

bool Exists(std::string_view name) {
    Synth::Load();
    return Synth::HasSound(name) || Synth::HasMusic(name);
}

void Play(std::string_view name, float volume) {
    if (!Known(name)) return;
    if (volume > 0) Note(name);
    Give({Mixer::Order::Beside, OneShots, std::string(name), volume});
}

const std::string &Music() { return music; }
const std::string &LastPlayed() { return lastPlayed; }
int PlayedCount() { return playedCount; }

}  // namespace Sound

void SuspendSound(bool suspended) {
    if (device) SDL_PauseAudioDevice(device, suspended);
}

COMPONENT(AudioSource);

int AudioSource::Channel() {
    if (!channel) {
        channel = ++lastChannel;
        // No real volume is -1, so LateFrame is sure to send the first one. The channel must be
        // set before, or it would send nothing.
        heard = -1;
        LateFrame();
    }
    return channel;
}

void AudioSource::Play() {
    if (sound.empty() || !IsRunning() || !Known(sound)) return;
    const bool isMusic = Synth::HasMusic(sound);
    if (isMusic) {
        music = sound;
        musicChannel = Channel();
    } else if (!muted && volume > 0) Note(sound);
    playing = true;
    paused = false;
    end =
        loop || isMusic ? std::numeric_limits<double>::infinity() : Time::UnscaledNow() + double(Synth::Length(sound));
    Channel();
    // Sends a changed volume ahead of the sound, which would otherwise start at the old one.
    LateFrame();
    Give({Mixer::Order::Main, channel, sound, 1, loop});
}

void AudioSource::PlayOnce(std::string_view name, float share) {
    if (name.empty() || !IsRunning() || !Known(name)) return;
    if (!muted && volume * share > 0) Note(name);
    Channel();
    LateFrame();
    Give({Mixer::Order::Beside, channel, std::string(name), share * volume});
}

void AudioSource::Stop() {
    playing = false;
    if (!channel) return;
    // Another source may have taken over the music since; its name must then stay.
    if (musicChannel == channel) music.clear();
    Give({Mixer::Order::Stop, channel, ""});
}

void AudioSource::Pause(bool value) {
    if (!playing || value == paused) return;
    paused = value;
    // During a pause the end holds the time left: 12 paused at 10 becomes 2, and resumed at 15 it
    // becomes 17. Infinity stays as it is.
    end += value ? -Time::UnscaledNow() : Time::UnscaledNow();
    Give({Mixer::Order::Pause, Channel(), "", value ? 1.f : 0.f});
}

// Nothing resets the flag when a sound runs out; the clock decides.
bool AudioSource::IsPlaying() const { return playing && !paused && end > Time::UnscaledNow(); }

void AudioSource::SetVolume(float value) { volume = value; }

void AudioSource::LateFrame() {
    const float now = muted ? 0 : volume;
    if (channel && std::exchange(heard, now) != now) Give({Mixer::Order::Volume, channel, "", now});
}

void AudioSource::Enabled() {
    if (playAtOnce) Play();
}

void AudioSource::Disabled() { Stop(); }
