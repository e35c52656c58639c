#include "engine/internal/mixer.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdint>
#include <numeric>

#include "engine/maths.h"

namespace {
constexpr size_t MostVoices = 64;
constexpr float FadeSeconds = 0.1f;
// The root mean square of every piece at full volume: a third of an ordinary effect's.
constexpr float MusicLoudness = 0.03f;
// The instruments are made at this note.
constexpr int MiddleC = 60;

// Where a note stands, from -1 (left) to 1. Low ones lie a little to the left, as on the strings; percussion has no
// pitch and stands in the middle.
float SideOf(const Synth::Composer::Note &note) {
    constexpr float Centre = 64, SemitonesToTheEdge = 120, Widest = 0.35f;
    return note.semitones ? Clamp((float(note.semitones) - Centre) / SemitonesToTheEdge, -Widest, Widest) : 0;
}

// The sum of the squares of a clip's samples, up to so many seconds; 0 for all of it.
double EnergyOf(const Synth::Clip &clip, float seconds) {
    const size_t count =
        seconds > 0 ? std::min(clip.samples.size(), size_t(seconds * Synth::Rate)) : clip.samples.size();
    return std::inner_product(clip.samples.begin(), clip.samples.begin() + ptrdiff_t(count), clip.samples.begin(), 0.0);
}
}  // namespace

void Mixer::Give(Order order) {
    const std::lock_guard lock(mutex);
    orders.push_back(std::move(order));
}

// A sound is made when it is first heard, here and not in a frame. What takes too long for one stretch of output comes
// with the next.
void Mixer::Mix(float *out, int count) {
    {
        const std::lock_guard lock(mutex);
        waiting.insert(waiting.end(), std::make_move_iterator(orders.begin()), std::make_move_iterator(orders.end()));
        orders.clear();
    }
    const auto start = std::chrono::steady_clock::now();
    size_t done = 0;
    while (done < waiting.size() && std::chrono::steady_clock::now() - start < std::chrono::milliseconds(8))
        Obey(waiting[done++]);
    waiting.erase(waiting.begin(), waiting.begin() + ptrdiff_t(done));

    for (auto &[source, piece] : music)
        if (!sources[source].paused) AddMusic(source, piece, count);
    std::fill(out, out + count * 2, 0.f);
    reverbInput.assign(size_t(count), 0);
    for (Voice &voice : voices) MixVoice(voice, out, count);
    std::erase_if(voices, [](const Voice &voice) { return !voice.clip; });
    AddReverb(out, count);

    // Many sounds at once get quieter together instead of breaking up.
    constexpr float Loudest = 0.9f, Recovery = 0.02f, RampSamples = 64;
    float peak = 0;
    for (int i = 0; i < count * 2; ++i) peak = std::max(peak, std::abs(out[i]));
    const float wanted = peak > Loudest ? Loudest / peak : 1;
    const float next = wanted < gain ? wanted : std::min(wanted, gain + Recovery);
    for (int i = 0; i < count; ++i) {
        const float now = Lerp(gain, next, Clamp01(float(i) / RampSamples));
        out[i * 2] = Clamp(out[i * 2] * now, -1, 1);
        out[i * 2 + 1] = Clamp(out[i * 2 + 1] * now, -1, 1);
    }
    gain = next;
}

void Mixer::Obey(const Order &order) {
    Source &source = sources[order.source];
    switch (order.kind) {
    case Order::Volume: source.volume = order.value; return;
    case Order::Pause: source.paused = order.value > 0; return;
    case Order::Stop: End(order.source, false); return;
    case Order::Main:
        End(order.source, true);
        source.paused = false;
        break;
    case Order::Beside: break;
    }
    if (Synth::HasMusic(order.sound)) {
        music.insert_or_assign(order.source, Music{Synth::Composer(order.sound), LevelOf(order.sound)});
        return;
    }
    if (voices.size() >= MostVoices) return;
    const bool main = order.kind == Order::Main;
    voices.push_back({Find(order.sound, 0), order.source, 0, main ? 1 : order.value, main, order.loop, 1, 1});
}

void Mixer::End(int source, bool mainOnly) {
    if (music.erase(source)) {
        mainOnly = false;
        // The notes of a piece are many; the next one makes its own.
        std::erase_if(clips, [](const auto &clip) { return clip.first.second != 0; });
    }
    for (Voice &voice : voices)
        if (voice.source == source && (voice.main || !mainOnly)) voice.ending = true;
}

Mixer::ClipPointer Mixer::Find(const std::string &sound, int semitones) {
    ClipPointer &clip = clips[{sound, semitones}];
    if (!clip) clip = std::make_shared<const Synth::Clip>(Synth::Render(sound, semitones));
    return clip;
}

float Mixer::LevelOf(const std::string &piece) {
    constexpr int Phrases = 8;
    std::map<std::pair<std::string, float>, double> energies;
    Synth::Composer composer(piece);
    double energy = 0, seconds = 0;
    for (int phrase = 0; phrase < Phrases; ++phrase) {
        const auto [notes, length] = composer.Next();
        for (const Synth::Composer::Note &note : notes) {
            const auto [known, isNew] = energies.emplace(std::pair{note.instrument, note.held}, 0);
            if (isNew) known->second = EnergyOf(*Find(note.instrument, 0), note.held);
            energy += known->second * double(note.level * note.level);
        }
        seconds += length;
    }
    return energy > 0 ? MusicLoudness / float(std::sqrt(energy / (seconds * Synth::Rate))) : 1;
}

void Mixer::AddMusic(int source, Music &piece, int count) {
    const double end = piece.at + double(count) / Synth::Rate;
    for (;;) {
        while (piece.next < piece.notes.size() && piece.notes[piece.next].at < end) {
            const Synth::Composer::Note &note = piece.notes[piece.next++];
            const size_t wait = size_t(std::max(note.at - piece.at, 0.0) * Synth::Rate);
            const float side = SideOf(note);
            const int semitones = note.semitones ? note.semitones - MiddleC : 0;
            const size_t held = note.held > 0 ? size_t(note.held * Synth::Rate) : SIZE_MAX;
            voices.push_back({Find(note.instrument, semitones), source, 0, note.level * piece.level, true, false,
                              1 - side, 1 + side, false, wait, held});
        }
        if (piece.length > end) break;
        const double rest = piece.length;
        auto [notes, length] = piece.composer.Next();
        piece.notes = std::move(notes);
        for (auto &note : piece.notes) note.at += rest;
        piece.length += length;
        piece.next = 0;
    }
    piece.at = end;
}

void Mixer::MixVoice(Voice &voice, float *out, int count) {
    const Source &source = sources[voice.source];
    if (source.paused && !voice.ending) return;
    const std::vector<float> &samples = voice.clip->samples;
    const float volume = voice.main ? source.volume : source.volume > 0 ? 1 : 0;
    const int skip = int(std::min(voice.wait, size_t(count)));
    voice.wait -= size_t(skip);
    for (int i = skip; i < count && !samples.empty(); ++i) {
        if (voice.at >= samples.size()) {
            if (!voice.loop) break;
            voice.at = 0;
        }
        if (voice.ending || voice.at >= voice.held) voice.gain -= voice.gain * 5 / (FadeSeconds * Synth::Rate);
        const float sample = samples[voice.at++] * voice.gain * volume;
        out[i * 2] += sample * voice.left;
        out[i * 2 + 1] += sample * voice.right;
        reverbInput[size_t(i)] += sample * voice.clip->reverb;
    }
    const bool over = voice.at >= samples.size() && !voice.loop;
    if (over || samples.empty() || voice.gain < 0.002f) voice.clip = nullptr;
}

float Mixer::Echo::Pass(float in, float feedback) {
    const float heard = line[at];
    dull += 0.45f * (heard - dull);
    line[at] = in + dull * feedback;
    if (++at == line.size()) at = 0;
    return heard;
}

void Mixer::AddReverb(float *out, int count) {
    constexpr float EchoLevel = 0.16f, Feedback = 0.84f;
    constexpr size_t lengths[8] = {1687, 1931, 2053, 2251, 1733, 1973, 2113, 2311};
    if (echoes[0].line.empty())
        for (size_t i = 0; i < 8; ++i) echoes[i].line.assign(lengths[i], 0);
    for (int i = 0; i < count; ++i)
        for (int echo = 0; echo < 8; ++echo)
            out[i * 2 + echo / 4] += EchoLevel * echoes[echo].Pass(reverbInput[size_t(i)], Feedback);
}
