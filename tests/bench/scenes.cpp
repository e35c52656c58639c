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

// Each counter is the processor time in milliseconds from the start screen to the first whole picture of a scene.
// The road is walked once before, so that the scene has its level.
void SceneLoadMilliseconds(benchmark::State &state) {
    Begin();
    const auto measure = [&](const std::string &scene) {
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

// The megabytes that the process holds in all, and those of them that are no pages of its program files.
struct Memory {
    double resident, own;
};

// What the process holds now.
Memory MemoryNow() {
    double pages = 0, resident = 0, ofFiles = 0;
    std::ifstream("/proc/self/statm") >> pages >> resident >> ofFiles;
    const double megabytesInPage = double(getpagesize()) / (1 << 20);
    return {resident * megabytesInPage, (resident - ofFiles) * megabytesInPage};
}

// Walks all roads again and again. The counters are the megabytes on the start screen, at the first return to it after
// so many scene changes, and the most in any scene.
void MemoryAfterSceneChanges(benchmark::State &state) {
    Begin();
    const int changesBefore = World::Get().SceneChanges();
    size_t visits = 0;
    double most = 0;
    for (auto _ : state)
        for (const int changes : {10, 100, 400}) {
            while (World::Get().SceneChanges() - changesBefore < changes) {
                Road::All()[visits++ % Road::All().size()].Enter();
                Draw();
                most = std::max(most, MemoryNow().resident);
                GameMaster::ToLogin();
                RunSeconds(0.5);
                Draw();
                most = std::max(most, MemoryNow().resident);
            }
            state.counters["after " + std::to_string(changes)] = MemoryNow().resident;
            state.counters["own after " + std::to_string(changes)] = MemoryNow().own;
        }
    state.counters["most"] = most;
    End();
}
BENCHMARK(MemoryAfterSceneChanges)->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
