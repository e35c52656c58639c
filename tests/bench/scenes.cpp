// Changing scenes: each loads in under 0.5 s, and after a hundred changes memory is where it was after ten.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>
#include <fstream>
#include <unistd.h>

#include "app/GameMaster.h"
#include "app/platform/LocalServer.h"
#include "engine/game.h"
#include "engine/internal/renderer.h"
#include "engine/internal/world.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "tools/tour/Road.h"

namespace {

using namespace Orvane::Game::Lumbrell;

// A player with an empire on the start screen.
void Begin() {
    if (!DataFolder::HasPath()) DataFolder::UseTemporary();
    Random::Seed(7);
    World::Get().Clear();
    Road::Begin();
    Road::Walk({"found_empire all", "set_soldiers 3000", "shelve_memorials"});
}

// Leaves nothing running for the next benchmark.
void End() {
    World::Get().Clear();
    LocalServer::Stop();
}

// Makes the triangles of a whole picture, and draws every picture and character that they need.
void Draw() { benchmark::DoNotOptimize(Compose(1080, 1920, true).corners.size()); }

// Each counter is the processor time in milliseconds from the start screen to the first whole picture of a scene, with
// no picture drawn yet. The road is walked once before, so that the scene has its level.
void SceneLoadMilliseconds(benchmark::State &state) {
    Begin();
    const auto measure = [&](const std::string &scene) {
        Sheets::Clear();
        const std::clock_t start = std::clock();
        GameMaster::LoadScene(scene);
        RunSeconds(2 / 60.);
        Draw();
        state.counters[scene] = 1000. * double(std::clock() - start) / CLOCKS_PER_SEC;
    };
    for (auto _ : state) {
        measure("Login");
        for (const Road &road : Road::All()) {
            road.Enter();
            Road::Walk({"scene Login", "wait 0.1"});
            measure(road.scene);
            GameMaster::ToLogin();
            RunSeconds(0.5);
        }
    }
    End();
}
BENCHMARK(SceneLoadMilliseconds)->Unit(benchmark::kSecond)->Iterations(1);

// The memory that the process holds, in megabytes.
double ResidentMegabytes() {
    double pages = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> pages >> resident;
    return resident * double(getpagesize()) / (1 << 20);
}

// Walks all roads again and again. The counters are the megabytes after so many scenes other than the start screen.
void MemoryAfterSceneChanges(benchmark::State &state) {
    constexpr int Marks[] = {10, 25, 50, 100, 200};
    Begin();
    for (auto _ : state)
        for (int count = 1; count <= std::ranges::max(Marks); ++count) {
            const Road &road = Road::All()[size_t(count) % Road::All().size()];
            road.Enter();
            Draw();
            GameMaster::ToLogin();
            RunSeconds(0.5);
            Draw();
            if (std::ranges::count(Marks, count))
                state.counters["after " + std::to_string(count)] = ResidentMegabytes();
        }
    End();
}
BENCHMARK(MemoryAfterSceneChanges)->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
