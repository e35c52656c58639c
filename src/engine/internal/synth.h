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
// Whether there is a sound of this name.
bool HasSound(std::string_view name);
// Whether there is a piece of this name.
bool HasMusic(std::string_view name);
// The names of all sounds.
std::vector<std::string> Sounds();
// The names of all pieces.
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
    // Begins a piece, which has to exist.
    explicit Composer(std::string_view piece);
    // The notes of the next phrase in order of time, and its length in seconds.
    std::pair<std::vector<Note>, double> Next();

private:
    // A random generator of its own, so that music never changes how a game runs.
    int RandomBelow(int sides);
    // The first round is played as it is written. After that the pairs of call and answer come in a random order, and
    // none twice in a row.
    size_t NextPhrase();

    const struct Piece *piece;
    size_t phrase = 0, played = 0;
    uint32_t randomState = 12345;
};

}  // namespace Synth
