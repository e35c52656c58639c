// The defence: a frame of a crowded battle, with its triangles, has 4 ms, and a new road 2 ms.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>

#include "defence/battle/CampMapsController.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KingController.h"
#include "defence/script/Defender.h"
#include "defence/script/Stage.h"
#include "empire/army/DefenseLevel.h"
#include "engine/game.h"
#include "engine/internal/renderer.h"
#include "engine/internal/world.h"
#include "engine/storage.h"
#include "engine/time.h"

namespace {

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Defence;

// Enters the last level and lays its whole chain.
void EnterLastLevel() {
    DataFolder::UseTemporary();
    Random::Seed(7);
    World::Get().Clear();
    RunToEnd(Stage::Enter(DefenseLevel::GetLevels().back().level_id));
    RunToEnd(ScriptLine("spell all"));
    RunSeconds(4);
}

// Sixty enemies that don't die and twelve archers, under the fire of all twelve towers at their fastest.
void DefenceCrowdedBattle(benchmark::State &state) {
    EnterLastLevel();
    const BoardCell camp = CampMapsController::Get()->Cell();
    int built = 0;
    for (const DefenceWeapon &record : DefenceWeapon::GetWeapons()) {
        Stage::BuildTower(record.type, {camp.x / 2 - 3 + built / 2, camp.y + (built % 2 ? 3 : -3)}, 2);
        ++built;
    }
    RunToEnd(ScriptLine("stage wave villager=12 robber=12 orc=12 shield=8 warrior=8 hercules=8"));
    CampMapsController::Init(1e6f, 10, 2);
    double enemies = 0;
    const auto frame = [&] {
        KingController::Get()->InitHp(KingController::FullHealth);
        for (const Ref<BaseBlock> &enemy : EnemysController::Get()->object->GetAllBelow<BaseBlock>())
            enemy->InitHp(1e6f);
        World::Get().Frame();
    };
    while (DefenseLevel::WaveId == 0) frame();
    for (auto _ : state) {
        World::Get().Frame();
        benchmark::DoNotOptimize(Compose(1080, 1920, false).corners.size());
        enemies += double(EnemysController::GetAllEnemys().size());
    }
    state.counters["enemies"] = enemies / double(state.iterations());
    World::Get().Clear();
}
BENCHMARK(DefenceCrowdedBattle)->Unit(benchmark::kMicrosecond)->Iterations(120);

// The last level as the scripted player fights it; the time is that of a frame in its heaviest second.
void DefenceLastLevel(benchmark::State &state) {
    constexpr int FramesPerSecond = 60;
    DataFolder::UseTemporary();
    Random::Seed(7);
    World::Get().Clear();
    RunToEnd(ScriptLine("veteran 64"));
    Defender defender(2, true);
    GameController::Get()->Run(defender.Play());
    for (auto _ : state) {
        double heaviest = 0, enemies = 0;
        while (GameController::Status() == GameStatus::Playing) {
            const std::clock_t start = std::clock();
            for (int frame = 0; frame < FramesPerSecond; ++frame) {
                World::Get().Frame();
                benchmark::DoNotOptimize(Compose(1080, 1920, false).corners.size());
            }
            heaviest = std::max(heaviest, double(std::clock() - start) / CLOCKS_PER_SEC);
            enemies = std::max(enemies, double(EnemysController::GetAllEnemys().size()));
        }
        state.SetIterationTime(heaviest / FramesPerSecond);
        state.counters["enemies"] = enemies;
    }
    World::Get().Clear();
}
BENCHMARK(DefenceLastLevel)->Unit(benchmark::kMicrosecond)->Iterations(1)->UseManualTime();

// The search around a whole chain, with the road's signs.
void DefenceNewRoad(benchmark::State &state) {
    EnterLastLevel();
    for (auto _ : state) CampMapsController::Pathfinding();
    state.counters["cells"] = double(CampMapsController::GetPaths().size());
    World::Get().Clear();
}
BENCHMARK(DefenceNewRoad)->Unit(benchmark::kMicrosecond)->Iterations(200);

}  // namespace
