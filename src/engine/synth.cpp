#include "engine/internal/synth.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <map>

#include "engine/format.h"
#include "engine/log.h"
#include "engine/maths.h"
#include "engine/resources.h"

namespace Synth {

// ---- The tables

namespace {

// One line of sounds.tsv; the lines of one name sound together.
struct Layer {
    float at = 0;
    std::string wave;
    float pitch = 0, slide = 0, attack = 0, hold = 0, fall = 0, level = 1;
};
struct Recipe {
    std::vector<Layer> layers;
    float loudness = 1, reverb = 0;
};

// What a string, skin, plate or pipe sounds of: eight tones, each with its pitch, level and speed of fading.
struct Tone {
    float ratio, level, fading;
};
struct Wave {
    std::array<Tone, 8> tones;
    // How far a held tone sways, in semitones.
    float sway = 0;
};

// clang-format off
const std::map<std::string, Wave, std::less<>> waves = {
    {"sine", {{{{1, 1, 1}}}}},
    {"string", {{{{1, 1, 1}, {2.001f, .62f, 1.3f}, {3.004f, .46f, 1.8f}, {4.01f, .3f, 2.5f}, {5.02f, .2f, 3.4f},
                  {6.03f, .12f, 4.5f}, {7.05f, .05f, 6}, {8.07f, .07f, 8}}}}},
    {"pipe", {{{{1, 1, 1}, {2, .22f, 1}, {3, .13f, 1.2f}, {4, .04f, 1.5f}, {5, .02f, 2}}}, .18f}},
    {"reed", {{{{1, 1, 1}, {2, .6f, 1}, {3, .5f, 1}, {4, .3f, 1.1f}, {5, .25f, 1.2f},
               {6, .15f, 1.4f}, {7, .1f, 1.6f}, {8, .06f, 2}}}, .15f}},
    {"wood", {{{{1, 1, 1}, {2.42f, .5f, 1.6f}, {3.9f, .25f, 2.4f}, {5.3f, .12f, 3}}}}},
    {"skin", {{{{1, 1, 1}, {1.59f, .5f, 1.7f}, {2.14f, .35f, 2.2f}, {2.3f, .2f, 2.5f}, {2.65f, .15f, 3}, {2.92f, .1f, 3.5f}}}}},
    {"bell", {{{{1, 1, 1}, {1.004f, .4f, 1}, {2.76f, .5f, 1.7f}, {5.4f, .28f, 2.8f}, {8.93f, .12f, 5}}}}},
    {"gong", {{{{1, 1, 1}, {1.07f, .5f, 1.1f}, {1.52f, .7f, 1.2f}, {1.98f, .55f, 1.5f}, {2.44f, .45f, 1.8f},
                {2.93f, .4f, 2.2f}, {3.66f, .3f, 2.8f}, {4.31f, .25f, 3.5f}}}}},
    {"blade", {{{{1, 1, 1}, {1.47f, .8f, 1.1f}, {2.09f, .7f, 1.3f}, {2.56f, .6f, 1.5f}, {3.39f, .45f, 1.8f},
                 {4.08f, .35f, 2.2f}, {5.2f, .25f, 2.8f}, {6.1f, .15f, 3.5f}}}}},
};
// clang-format on

struct Line {
    std::string instrument, steps;
};

}  // namespace

// One line of music.tsv.
struct Piece {
    float beat = 1;
    int key = 0;
    std::string lead, second, ground;
    std::vector<int> figure;
    std::vector<Line> beats;
    std::vector<std::vector<std::string>> phrases;
};

namespace {

struct Tables {
    std::map<std::string, Recipe, std::less<>> sounds;
    std::map<std::string, Piece, std::less<>> pieces;
};
Tables tables;
bool loaded = false;

// The number that a cell begins with, or 0.
float Number(std::string_view text) {
    float value = 0;
    std::from_chars(text.data(), text.data() + text.size(), value);
    return value;
}

// The words of a cell.
std::vector<std::string> Words(std::string_view text) {
    std::vector<std::string> words = Split(text, " ");
    std::erase(words, "");
    return words;
}

// Adds a line of a table as a layer of its sound.
void AddSound(Resources::Row &row) {
    Recipe &recipe = tables.sounds[row["name"]];
    if (recipe.layers.empty()) {
        recipe.loudness = Number(row["loudness"]);
        recipe.reverb = Number(row["reverb"]);
    }
    recipe.layers.push_back({Number(row["at"]), row["wave"], Number(row["pitch"]), Number(row["slide"]),
                             Number(row["attack"]), Number(row["hold"]), Number(row["fall"]), Number(row["level"])});
}

// Reads one table of sounds. Adjacent lines of one name are the layers of one sound.
void AddSounds(const std::string &path) {
    std::string previous;
    for (Resources::Row &row : Resources::Table(path)) {
        const std::string name = row["name"];
        if (!row.contains("reverb")) Log::Error(path + ": " + name + " lacks the column reverb");
        if (name != previous && HasSound(name)) Log::Error(path + ": two sounds are called " + name);
        AddSound(row);
        previous = name;
    }
}

// Adds a line of a table as a piece of music.
void AddPiece(Resources::Row &row) {
    Piece piece;
    piece.beat = 60 / std::max(Number(row["tempo"]), 1.f);
    piece.key = int(Number(row["key"]));
    piece.lead = row["lead"];
    piece.second = row["second"];
    piece.ground = row["ground"];
    for (const std::string &step : Words(row["figure"])) piece.figure.push_back(int(Number(step)));
    const std::vector<std::string> beats = Words(row["beats"]);
    for (size_t i = 0; i + 1 < beats.size(); i += 2) piece.beats.push_back({beats[i], beats[i + 1]});
    for (const std::string &phrase : Split(row["phrases"], "/")) piece.phrases.push_back(Words(phrase));
    if (!tables.pieces.emplace(row["name"], piece).second) Log::Error("two pieces of music are called " + row["name"]);
}

// The keys of a map in order.
template <class Map> std::vector<std::string> Keys(const Map &map) {
    std::vector<std::string> keys;
    for (const auto &[key, value] : map) keys.push_back(key);
    return keys;
}

}  // namespace

void Load() {
    if (std::exchange(loaded, true)) return;
    for (const std::string &path : Resources::FilesNamed("assets/sounds", "sounds.tsv")) AddSounds(path);
    for (const std::string &path : Resources::FilesNamed("assets/sounds", "music.tsv"))
        for (Resources::Row &row : Resources::Table(path)) AddPiece(row);
}

bool HasSound(std::string_view name) { return tables.sounds.find(name) != tables.sounds.end(); }
bool HasMusic(std::string_view name) { return tables.pieces.find(name) != tables.pieces.end(); }
std::vector<std::string> Sounds() { return Keys(tables.sounds); }
std::vector<std::string> Pieces() { return Keys(tables.pieces); }

float Length(std::string_view name) {
    const auto found = tables.sounds.find(name);
    if (found == tables.sounds.end()) return 0;
    float length = 0;
    for (const Layer &layer : found->second.layers) {
        const bool other = layer.wave != "noise" && !waves.count(layer.wave);
        length = std::max(length, layer.at + (other ? Length(layer.wave) : layer.attack + layer.hold + layer.fall));
    }
    return length;
}

// ---- Rendering

namespace {

// Pitch and loudness change this often; in between they are straight lines.
constexpr int Block = 64;

// A layer's loudness at a moment, from 0 to 1.
float Envelope(const Layer &layer, float time) {
    if (time < layer.attack) return time / layer.attack;
    const float fading = time - layer.attack - layer.hold;
    if (fading <= 0) return 1;
    const float share = fading / std::max(layer.fall, 1e-3f);
    // Down by 60 dB at the end, and straight to nothing in the last tenth.
    return std::exp(-6.9f * share) * Clamp01((1 - share) * 10);
}

// A layer's frequency at a moment of its slide.
float Pitch(const Layer &layer, float time, float length) {
    return layer.pitch * std::exp2(layer.slide * time / length / 12);
}

// Adds the tones of a wave to so many samples.
void AddTones(const Layer &layer, const Wave &wave, float *out, int count) {
    const float length = float(count) / Rate;
    float sum = 0;
    for (const Tone &tone : wave.tones) sum += tone.level;
    // Each tone is a point that turns on a circle; turning all eight at once is what makes this fast.
    alignas(32) float x[8], y[8], turnX[8], turnY[8];
    for (int i = 0; i < 8; ++i) {
        x[i] = 0;
        y[i] = wave.tones[size_t(i)].level / sum * layer.level;
    }
    float before = Envelope(layer, 0);
    for (int from = 0; from < count; from += Block) {
        const float time = float(from) / Rate;
        const float sway = wave.sway * std::sin(time * 2 * Pi * 5.2f) * Clamp01(time * 2 - 0.3f);
        const float pitch = Pitch(layer, time, length) * std::exp2(sway / 12);
        for (int i = 0; i < 8; ++i) {
            const Tone &tone = wave.tones[size_t(i)];
            const float frequency = pitch * tone.ratio;
            // What the ear cannot hear would come back as a wrong tone.
            const float size = frequency > 0.45f * Rate ? 0 : std::exp(-6.9f * (tone.fading - 1) / (length * Rate));
            turnX[i] = size * std::cos(2 * Pi * frequency / Rate);
            turnY[i] = size * std::sin(2 * Pi * frequency / Rate);
        }
        const int steps = std::min(Block, count - from);
        const float after = Envelope(layer, float(from + steps) / Rate);
        for (int step = 0; step < steps; ++step) {
            float value = 0;
            for (int i = 0; i < 8; ++i) {
                const float turned = x[i] * turnX[i] + y[i] * turnY[i];
                y[i] = y[i] * turnX[i] - x[i] * turnY[i];
                x[i] = turned;
            }
            for (int i = 0; i < 8; ++i) value += x[i];
            out[from + step] += value * (before + (after - before) * float(step) / Block);
        }
        before = after;
    }
}

// Noise around one pitch: wind, blows, dust.
void AddNoise(const Layer &layer, float *out, int count) {
    const float length = float(count) / Rate;
    uint32_t noise = 0x2545F491;
    float low = 0, band = 0;
    float before = Envelope(layer, 0);
    for (int from = 0; from < count; from += Block) {
        const float pitch = std::min(Pitch(layer, float(from) / Rate, length), 0.16f * Rate);
        const float tune = 2 * std::sin(Pi * pitch / Rate);
        const int steps = std::min(Block, count - from);
        const float after = Envelope(layer, float(from + steps) / Rate);
        for (int step = 0; step < steps; ++step) {
            noise ^= noise << 13;
            noise ^= noise >> 17;
            noise ^= noise << 5;
            low += tune * band;
            band += tune * (float(int32_t(noise)) / 2147483648.f - low - 0.9f * band);
            out[from + step] += band * layer.level * (before + (after - before) * float(step) / Block);
        }
        before = after;
    }
}

// Adds all layers of a sound, at a ratio of its pitch and from a moment on.
void AddSoundTo(std::vector<float> &out, const Recipe &recipe, float ratio, float start, float level, int depth) {
    for (Layer layer : recipe.layers) {
        const auto begin = size_t((start + layer.at) * Rate);
        const auto wave = waves.find(layer.wave);
        layer.level *= level;
        if (wave == waves.end() && layer.wave != "noise") {
            // Another sound, at so many times its pitch.
            const auto other = tables.sounds.find(layer.wave);
            if (other == tables.sounds.end() || depth > 3) Log::WarnOnce("sounds.tsv: there is no wave " + layer.wave);
            else AddSoundTo(out, other->second, ratio * layer.pitch, start + layer.at, layer.level, depth + 1);
            continue;
        }
        layer.pitch *= ratio;
        const int count = int((layer.attack + layer.hold + layer.fall) * Rate);
        if (out.size() < begin + size_t(count)) out.resize(begin + size_t(count));
        if (wave == waves.end()) AddNoise(layer, out.data() + begin, count);
        else AddTones(layer, wave->second, out.data() + begin, count);
    }
}

// The loudest twentieth of a second decides how loud a sound seems.
float Loudness(const std::vector<float> &samples) {
    constexpr size_t window = Rate / 20;
    float loudest = 0;
    for (size_t from = 0; from < samples.size(); from += window / 2) {
        float sum = 0;
        for (size_t i = from; i < std::min(from + window, samples.size()); ++i) sum += samples[i] * samples[i];
        loudest = std::max(loudest, sum / float(window));
    }
    return std::sqrt(loudest);
}

}  // namespace

Clip Render(std::string_view name, int semitones) {
    const auto found = tables.sounds.find(name);
    if (found == tables.sounds.end()) return {};
    Clip clip;
    clip.reverb = found->second.reverb;
    AddSoundTo(clip.samples, found->second, std::exp2(float(semitones) / 12), 0, 1, 0);
    float peak = 1e-6f;
    for (const float sample : clip.samples) peak = std::max(peak, std::abs(sample));
    const float loudness = std::max(Loudness(clip.samples), 1e-6f);
    const float gain = std::min(found->second.loudness * 0.2f / loudness, 0.85f / peak);
    for (float &sample : clip.samples) sample *= gain;
    return clip;
}

// ---- Music

namespace {

// The key's note on which a bar stands, by the melody's first note in it, in semitones. All of them carry a fifth that
// belongs to the five-note scale.
int Ground(int degree) { return degree == 2 ? -5 : degree == 6 ? -3 : 0; }

// Whether an instrument holds its notes, as a pipe does.
bool Sustains(const std::string &instrument) {
    const auto found = tables.sounds.find(instrument);
    return found != tables.sounds.end() && found->second.layers[0].hold > 0;
}

// The interval of a figure at which nothing is plucked.
constexpr int Silence = 99;
constexpr int scale[8] = {0, 0, 2, 4, 5, 7, 9, 11};

// A note as it is written: 5 is a beat, 5_ half, 5= a quarter, 5. half as much again, 5' an octave up, 5, one down,
// 0 silence, - one more beat of the note before.
struct Written {
    int degree = 0, octave = 0;
    double beats = 1;
};
// The notes of a written phrase.
std::vector<Written> ReadPhrase(const std::vector<std::string> &words) {
    std::vector<Written> notes;
    for (const std::string &word : words) {
        if (word == "-") {
            if (!notes.empty()) notes.back().beats += 1;
            continue;
        }
        Written note{std::clamp(word[0] - '0', 0, 7), 0, 1};
        for (const char mark : word.substr(1)) {
            if (mark == '\'') ++note.octave;
            if (mark == ',') --note.octave;
            if (mark == '_') note.beats *= 0.5;
            if (mark == '=') note.beats *= 0.25;
            if (mark == '.') note.beats *= 1.5;
        }
        notes.push_back(note);
    }
    return notes;
}

}  // namespace

Composer::Composer(std::string_view name) : piece(&tables.pieces.find(name)->second) {}

int Composer::RandomBelow(int sides) {
    randomState = randomState * 1664525 + 1013904223;
    return int((randomState >> 16) % uint32_t(sides));
}

size_t Composer::NextPhrase() {
    const size_t count = piece->phrases.size(), pairs = (count + 1) / 2;
    const bool isCall = phrase % 2 == 0 && phrase + 1 < count;
    if (++played < count || isCall || pairs < 2) return (phrase + 1) % count;
    return (phrase / 2 + 1 + size_t(RandomBelow(int(pairs) - 1))) % pairs * 2;
}

std::pair<std::vector<Composer::Note>, double> Composer::Next() {
    std::vector<Note> notes;
    const std::vector<Written> melody = ReadPhrase(piece->phrases[phrase]);
    // Now and then the melody rests for a phrase, or the other instrument takes it.
    const bool rests = phrase != 0 && RandomBelow(7) == 0;
    const bool others = RandomBelow(3) == 0;
    const auto loose = [&] { return RandomBelow(100) * 0.00015; };
    const auto touch = [&] { return 0.85f + float(RandomBelow(30)) / 100; };

    double beat = 0;
    std::vector<int> grounds;
    for (const Written &note : melody) {
        while (double(grounds.size()) * 4 < beat + note.beats)
            grounds.push_back(note.degree || grounds.empty() ? Ground(note.degree) : grounds.back());
        const int pitch = piece->key + scale[note.degree] + 12 * note.octave;
        const std::string &instrument = others ? piece->second : piece->lead;
        const float held = Sustains(instrument) ? float(note.beats * piece->beat) : 0;
        if (note.degree && !rests) notes.push_back({beat * piece->beat + loose(), instrument, pitch, touch(), held});
        beat += note.beats;
    }
    const int steps = int(beat * 2 + 0.5);
    for (int step = 0; step < steps && !piece->figure.empty(); ++step) {
        const int interval = piece->figure[size_t(step) % piece->figure.size()];
        if (interval == Silence) continue;
        const int pitch = piece->key - 12 + grounds[size_t(step / 8)] + interval;
        notes.push_back({step * piece->beat / 2 + loose(), piece->ground, pitch, touch() * (step % 8 ? 0.4f : 0.55f)});
    }
    for (const Line &line : piece->beats)
        for (int step = 0; step < steps; ++step)
            if (const char mark = line.steps[size_t(step) % line.steps.size()]; mark != '.')
                notes.push_back(
                    {step * piece->beat / 2 + loose(), line.instrument, 0, touch() * (mark == 'X' ? 0.6f : 0.3f)});

    std::stable_sort(notes.begin(), notes.end(), [](const Note &a, const Note &b) { return a.at < b.at; });
    phrase = NextPhrase();
    return {notes, beat * piece->beat};
}

}  // namespace Synth
