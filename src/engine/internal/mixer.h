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
        float Pass(float in, float feedback);
    };

    void Obey(const Order &order);
    void End(int source, bool mainOnly);
    float LevelOf(const std::string &piece);
    void AddMusic(int source, Music &music, int count);
    ClipPointer Find(const std::string &sound, int semitones);
    void MixVoice(Voice &voice, float *out, int count);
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
