#include "engine/internal/mixer.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdint>

#include "engine/maths.h"

namespace {
constexpr size_t MostVoices = 64;
constexpr float FadeSeconds = 0.1f;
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
    hall.assign(size_t(count), 0);
    for (Voice &voice : voices) MixVoice(voice, out, count);
    std::erase_if(voices, [](const Voice &voice) { return !voice.clip; });
    AddHall(out, count);

    // Many sounds at once get quieter together instead of breaking up.
    float peak = 0;
    for (int i = 0; i < count * 2; ++i) peak = std::max(peak, std::abs(out[i]));
    const float wanted = peak > 0.9f ? 0.9f / peak : 1;
    const float next = wanted < gain ? wanted : std::min(wanted, gain + 0.02f);
    for (int i = 0; i < count; ++i) {
        const float now = Lerp(gain, next, Clamp01(float(i) / 64));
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
        music.insert_or_assign(order.source, Music{Synth::Composer(order.sound), {}});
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

// Begins the notes that fall into the next stretch.
void Mixer::AddMusic(int source, Music &piece, int count) {
    const double end = piece.at + double(count) / Synth::Rate;
    for (;;) {
        while (piece.next < piece.notes.size() && piece.notes[piece.next].at < end) {
            const Synth::Composer::Note &note = piece.notes[piece.next++];
            const size_t wait = size_t(std::max(note.at - piece.at, 0.0) * Synth::Rate);
            // Low notes stand a little to the left, high ones to the right, as on the strings.
            const float side = Clamp(float(note.semitones - 62) / 60, -0.35f, 0.35f);
            // The instruments are made at the middle C.
            const int semitones = note.semitones ? note.semitones - 60 : 0;
            const size_t held = note.held > 0 ? size_t(note.held * Synth::Rate) : SIZE_MAX;
            voices.push_back({Find(note.instrument, semitones), source, 0, note.level, true, false, 1 - side, 1 + side,
                              false, wait, held});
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
        hall[size_t(i)] += sample * voice.clip->hall;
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

void Mixer::AddHall(float *out, int count) {
    constexpr size_t lengths[8] = {1687, 1931, 2053, 2251, 1733, 1973, 2113, 2311};
    if (echoes[0].line.empty())
        for (size_t i = 0; i < 8; ++i) echoes[i].line.assign(lengths[i], 0);
    for (int i = 0; i < count; ++i)
        for (int echo = 0; echo < 8; ++echo) out[i * 2 + echo / 4] += 0.16f * echoes[echo].Pass(hall[size_t(i)], 0.84f);
}
