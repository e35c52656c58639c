// How sounds are made: from layers of struck, plucked and blown tones, and noise. For the mixer and tests.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Synth {

constexpr int Rate = 44100;

// A finished sound, in one channel.
struct Clip {
    std::vector<float> samples;
    // How much of it goes into the reverb, from 0 to 1.
    float reverb = 0;
};

// Reads assets/sounds/*.tsv once; after that, everything here may be called from any thread.
void Load();
bool HasSound(std::string_view name);
bool HasMusic(std::string_view name);
std::vector<std::string> Sounds();
std::vector<std::string> Pieces();
// Seconds until a sound has faded; 0 for unknown ones.
float Length(std::string_view name);
// The sound at its own pitch, or so many semitones away from it.
Clip Render(std::string_view name, int semitones = 0);

// Plays a piece phrase by phrase, without end and never twice quite the same.
class Composer {
public:
    struct Note {
        double at;
        std::string instrument;
        int semitones;
        float level;
        // Seconds until a blown or bowed note ends; 0 lets it ring.
        float held = 0;
    };
    explicit Composer(std::string_view piece);
    // The notes of the next phrase in order of time, and its length in seconds.
    std::pair<std::vector<Note>, double> Next();

private:
    int RandomBelow(int sides);
    size_t NextPhrase();

    const struct Piece *piece;
    size_t phrase = 0, played = 0;
    uint32_t randomState = 12345;
};

}  // namespace Synth
