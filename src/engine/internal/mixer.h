// Puts together what sounds at one moment. Orders come from the game, sound is drawn by the device's own thread.
#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <utility>
#include <vector>

#include "engine/internal/synth.h"

class Mixer {
public:
    struct Order {
        enum Kind { Main, Beside, Stop, Volume, Pause } kind;
        // Sounds of one source are stopped, paused and muted together.
        int source;
        std::string sound;
        float value = 1;
        bool loop = false;
    };
    // Queues an order; any thread may call it.
    void Give(Order order);
    // Writes so many pairs of samples, left and right, from -1 to 1.
    void Mix(float *out, int count);

private:
    using ClipPointer = std::shared_ptr<const Synth::Clip>;
    struct Voice {
        ClipPointer clip;
        int source;
        size_t at;
        float gain;
        // The source's main sound follows its volume; what plays beside it keeps the one it began with.
        bool main, loop;
        float left, right;
        bool ending = false;
        // Samples until it begins.
        size_t wait = 0;
        // Where a blown note is let go.
        size_t held = SIZE_MAX;
    };
    struct Source {
        float volume = 1;
        bool paused = false;
    };
    struct Music {
        Synth::Composer composer;
        float level;
        std::vector<Synth::Composer::Note> notes;
        size_t next = 0;
        double at = 0, length = 0;
    };
    // The reverb is made of echoes of different lengths that feed themselves.
    struct Echo {
        std::vector<float> line;
        size_t at = 0;
        float dull = 0;
        // Takes a sample in and gives the delayed one.
        float Pass(float in, float feedback);
    };

    // Carries out one order.
    void Obey(const Order &order);
    // Fades out what a source plays, or only its main sound.
    void End(int source, bool mainOnly);
    // The factor that gives a piece the loudness of all others, from the energy of the notes of its first phrases.
    float LevelOf(const std::string &piece);
    // Begins the notes that fall into the next stretch.
    void AddMusic(int source, Music &music, int count);
    // A sound at a pitch, made when it is first asked for.
    ClipPointer Find(const std::string &sound, int semitones);
    // Adds the next stretch of one voice to the output.
    void MixVoice(Voice &voice, float *out, int count);
    // Adds the echoes to the output.
    void AddReverb(float *out, int count);

    std::mutex mutex;
    std::vector<Order> orders;

    std::vector<Order> waiting;
    std::vector<Voice> voices;
    std::map<int, Source> sources;
    std::map<int, Music> music;
    std::map<std::pair<std::string, int>, ClipPointer> clips;
    std::vector<float> reverbInput;
    Echo echoes[8];
    float gain = 1;
};
