// Whole runs of the slot machine's last level without views: a frame may cost 12 µs.
#include <benchmark/benchmark.h>

#include "engine/storage.h"
#include "engine/time.h"
#include "lucky/players/ScriptedPlayer.h"
#include "lucky/records/LuckyServer.h"

namespace {

using namespace Orvane::Game::Lumbrell::Lucky;

// One run of the thoughtful player in each round.
void LuckyRun(benchmark::State &state) {
    constexpr int Level = 24;
    if (!DataFolder::HasPath()) DataFolder::UseTemporary();
    ScriptedPlayer::PrepareLevel(Level);
    const int64_t firstFrame = Time::FrameCount();
    uint64_t seed = 0;
    for (auto _ : state) ScriptedPlayer::Play(Level, ScriptedPlayer::Style::Thoughtful, ++seed);
    state.counters["frame"] = benchmark::Counter(double(Time::FrameCount() - firstFrame),
                                                 benchmark::Counter::kIsRate | benchmark::Counter::kInvert);
    LuckyServer::post.Clear();
}
BENCHMARK(LuckyRun)->Unit(benchmark::kMillisecond);

}  // namespace
