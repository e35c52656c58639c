/*
 * Checks that synthesized sounds and endless pieces stay within loudness limits, that the mixer
 * obeys its orders, and that sources know their state without an audio device. The signal tests
 * call Synth::Load first, hand orders to a Mixer of their own and let Listen pull blocks from it,
 * which both moves its time on and measures the output. The last test runs World frames instead
 * and reads what Sound has recorded.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <set>

#include "engine/internal/mixer.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/sound.h"

namespace {

// Power is the mean square over both channels, so its root is the RMS level; power minus leftPower
// is the right channel's part.
struct Measure {
    float peak = 0;
    double power = 0;
    // The left channel's part of it.
    double leftPower = 0;
};

// Moves the mixer on by blocks times 1024 stereo frames, so callers also use it, ignoring the
// result, just to let time pass.
Measure Listen(Mixer &mixer, int blocks) {
    Measure heard;
    std::vector<float> out(2048);
    for (int block = 0; block < blocks; ++block) {
        mixer.Mix(out.data(), 1024);
        for (const float sample : out) {
            EXPECT_TRUE(std::isfinite(sample));
            heard.peak = std::max(heard.peak, std::abs(sample));
            // Dividing by the total number of samples while adding makes the result independent of
            // the block count: a constant 0.5 gives 0.25 for one block or a hundred.
            heard.power += double(sample * sample) / 2048 / blocks;
        }
        // Left samples have the even indices. Dividing by 2048, not 1024, keeps the two channels'
        // parts adding up to power.
        for (size_t i = 0; i < out.size(); i += 2) heard.leftPower += double(out[i] * out[i]) / 2048 / blocks;
    }
    return heard;
}

TEST(Sound, EverySoundIsHeardAndNoneBreaksUp) {
    Synth::Load();
    ASSERT_GT(Synth::Sounds().size(), 40u);
    for (const std::string &name : Synth::Sounds()) {
        EXPECT_FALSE(Synth::HasMusic(name)) << name << " names a sound and a piece";
        const Synth::Clip clip = Synth::Render(name);
        float peak = 0;
        for (const float sample : clip.samples) peak = std::max(peak, std::abs(sample));
        EXPECT_GT(peak, 0.05f) << name;
        EXPECT_LT(peak, 0.9f) << name;
        EXPECT_NEAR(float(clip.samples.size()) / Synth::Rate, Synth::Length(name), 0.01f) << name;
        EXPECT_LT(std::abs(clip.samples.back()), 0.001f) << name << " ends with a click";
    }
}

TEST(Sound, PiecesPlayWithoutEndAndAboutAsLoudAsEachOther) {
    Synth::Load();
    ASSERT_GE(Synth::Pieces().size(), 7u);
    for (const std::string &name : Synth::Pieces()) {
        Synth::Composer composer(name);
        for (int phrase = 0; phrase < 20; ++phrase) {
            const auto [notes, length] = composer.Next();
            EXPECT_GT(length, 2) << name;
            for (const auto &note : notes)
                EXPECT_TRUE(Synth::HasSound(note.instrument)) << name << ": " << note.instrument;
        }
        Mixer mixer;
        mixer.Give({Mixer::Order::Main, 1, name, 1, true});
        const Measure heard = Listen(mixer, 30 * 43);
        // Two decibels either way allow 0.63 to 1.58 times the power of an RMS level of 0.032.
        EXPECT_NEAR(10 * std::log10(heard.power / (0.032 * 0.032)), 0, 2) << name << ", in decibels";
        EXPECT_NEAR(10 * std::log10(heard.leftPower / (heard.power - heard.leftPower)), 0, 1.5) << name << " leans";
        EXPECT_LE(heard.peak, 0.95f) << name;
    }
}

TEST(Sound, PhrasesComeInAChangingOrder) {
    Synth::Load();
    Synth::Composer composer("miner");
    // A phrase is known by its melody's pitches; now and then the melody rests.
    std::map<std::vector<int>, std::set<std::vector<int>>> followers;
    std::vector<int> before;
    for (int phrase = 0; phrase < 100; ++phrase) {
        std::vector<int> melody;
        for (const Synth::Composer::Note &note : composer.Next().first)
            if (note.level > 0.8f) melody.push_back(note.semitones);
        // A resting phrase becomes an empty before, so neither it nor the step out of it is
        // recorded, and followers holds melodies that directly succeed each other.
        if (!before.empty() && !melody.empty()) followers[before].insert(melody);
        before = melody;
    }
    EXPECT_EQ(followers.size(), 8u);
    // Four of the eight melodies have more than one successor; a fixed order would give 0 here.
    EXPECT_EQ(std::ranges::count_if(followers, [](const auto &entry) { return entry.second.size() > 1; }), 4);
}

TEST(Mixer, SourcesArePausedMutedAndStoppedByThemselves) {
    Synth::Load();
    Mixer mixer;
    mixer.Give({Mixer::Order::Main, 5, "running", 1, true});
    EXPECT_GT(Listen(mixer, 100).power, 0) << "a loop outlasts its clip";
    mixer.Give({Mixer::Order::Pause, 5, "", 1});
    // These 60 blocks, 61,440 frames, go unmeasured, which leaves the mixer time to fade instead
    // of cutting off.
    Listen(mixer, 60);
    EXPECT_LT(Listen(mixer, 20).peak, 0.001f);
    mixer.Give({Mixer::Order::Pause, 5, "", 0});
    EXPECT_GT(Listen(mixer, 20).peak, 0.01f);
    mixer.Give({Mixer::Order::Volume, 5, "", 0});
    Listen(mixer, 60);
    EXPECT_LT(Listen(mixer, 20).peak, 0.001f);
    // The volume returns first, so that the silence below comes from Stop and not from the mute.
    mixer.Give({Mixer::Order::Volume, 5, "", 1});
    mixer.Give({Mixer::Order::Stop, 5, ""});
    Listen(mixer, 60);
    EXPECT_LT(Listen(mixer, 20).peak, 0.001f);
    // A crowd of explosions gets quieter instead of breaking up.
    for (int i = 0; i < 60; ++i) mixer.Give({Mixer::Order::Beside, 0, "explosions1"});
    EXPECT_LE(Listen(mixer, 20).peak, 1.f);
}

TEST(Sound, SourcesKnowWhatTheyPlayWithoutADevice) {
    const Ref<Object> object = NewObject("radio");
    const Ref<AudioSource> source = object->Add<AudioSource>();
    source->sound = "default_clip";
    source->Play();
    EXPECT_TRUE(source->IsPlaying());
    EXPECT_EQ(Sound::LastPlayed(), "default_clip");
    for (int i = 0; i < 12; ++i) World::Get().Frame();
    EXPECT_FALSE(source->IsPlaying());

    source->muted = true;
    source->PlayOnce("win_clip");
    EXPECT_EQ(Sound::PlayedCount(), 1) << "muted";

    // This name is a piece, not a sound: it shows up in Music and leaves PlayedCount at 1.
    source->sound = "hero";
    source->Play();
    EXPECT_EQ(Sound::Music(), "hero");
    EXPECT_EQ(Sound::PlayedCount(), 1) << "music is counted apart";
    source->Pause(true);
    EXPECT_FALSE(source->IsPlaying());
    source->Pause(false);
    EXPECT_TRUE(source->IsPlaying());
    object->SetActive(false);
    EXPECT_EQ(Sound::Music(), "");
    EXPECT_FALSE(source->IsPlaying());

    Sound::Play("no such sound");
    EXPECT_EQ(Sound::PlayedCount(), 1);
}

}  // namespace
