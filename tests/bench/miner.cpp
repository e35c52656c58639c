// The mine with everything in the air: a frame of the game with its triangles has 4 ms.
#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/internal/renderer.h"
#include "engine/internal/world.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "miner/core/GameController.h"
#include "miner/player/Player.h"
#include "miner/ui/EffectsController.h"
#include "miner/ui/LoadResource.h"

namespace {

using namespace Orvane::Game::Lumbrell::Miner;

void EnterMine() {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "miner-bench";
    std::filesystem::remove_all(folder);
    DataFolder::SetPath(folder.string());
    Random::Seed(7);
    World::Get().Clear();
    World::Get().Enter("MinerMain");
    for (int frame = 0; frame < 240; ++frame) World::Get().Frame();
}

// Light, shocks and waves, and dust from every second row.
void SetOffEverything() {
    const Ref<Player> miner = Player::Instance();
    const Vec3 place = miner->Position();
    EffectsController::Instance()->playShockCrystal(place.x, place.y);
    EffectsController::Instance()->playLightTrace(place.x, place.y);
    const Ref<Object> wave = LoadResource::Instance()->loadWaveEffect(BlockType::block_Red);
    Destroy(wave, 1);
    for (int y = miner->Y; y < miner->Y + 8; y += 2)
        for (int x = 0; x < MapsController::W; ++x) LoadResource::Instance()->loadEffect(MapsController::At(x, y));
}

void MineWithAllEffects(benchmark::State &state) {
    EnterMine();
    int frame = 0;
    for (auto _ : state) {
        if (frame % 60 == 0) SetOffEverything();
        // The dive goes on, so that rows are built and blocks fall all the time.
        if (frame % 40 == 0) {
            const Ref<Player> miner = Player::Instance();
            miner->health = 100;
            GameController::Instance()->OnAttack(miner->X, miner->Y + 1);
        }
        ++frame;
        World::Get().Frame();
        benchmark::DoNotOptimize(Compose(1080, 1920, false).corners.size());
    }
    // How far the dive came shows that it went on.
    state.counters["level"] = MapsController::CurrentLvId();
    World::Get().Clear();
}
BENCHMARK(MineWithAllEffects)->Unit(benchmark::kMicrosecond)->MinTime(2);

}  // namespace
