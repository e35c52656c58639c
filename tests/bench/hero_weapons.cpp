// The battle scene at its fullest, with six super weapons: a frame with its triangles has 6 ms, and 12 in the worst of
// a hundred.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>

#include "engine/format.h"
#include "engine/game.h"
#include "engine/internal/renderer.h"
#include "engine/internal/world.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"

namespace {

using namespace Orvane::Game::Lumbrell::Hero;

constexpr int Monsters = 720, WarmUpFrames = 360, Frames = 900;
// None, to compare with; those with the most shots; those with the largest areas; most of the rest.
const std::vector<std::string> Racks[] = {{},
                                          {"YTJ", "KTY", "KLJ", "XYJ", "ZGN", "DLH"},
                                          {"FTJ", "JGZ", "KMD", "BPD", "RYH", "QLD"},
                                          {"FXQ", "PGF", "PLH", "YLZ", "CYJ", "HDD"}};

// Runs a line of a play script.
void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

// Brings the crowd to its full size.
void Refill(int health) {
    const int missing = Monsters - MonstersHelper::EnemyCount();
    if (missing > 0) Do(Format("monster crowd {0} Soldier1 {1}", missing, health));
}

// Enters the field; the orbs lie in view but out of the hero's reach.
void EnterBattle(const std::vector<std::string> &rack) {
    Random::Seed(7);
    World::Get().Clear();
    HeroLevel::Init(1);
    World::Get().Enter("HeroBattlefield");
    Do("wait 0.5");
    Do("monster stop");
    for (const char *place : {"-5 9", "5 9", "-5 -9", "5 -9"}) Do(Format("hero orbs 250 {0}", place));
    for (const std::string &weapon : rack) Do("arms pick " + weapon + " 6");
}

// One frame of a hero who walks in a small circle and cannot die; answers its milliseconds of CPU time.
double Frame(int number, int health) {
    const std::clock_t start = std::clock();
    Refill(health);
    HeroUser::UpdateCurrentHp(HeroUserHelper::GetHp());
    PlayerController::Get()->rb2d->MoveTo(Turn({2, 0}, float(number)));
    World::Get().Frame();
    benchmark::DoNotOptimize(Compose(1080, 1920, false).corners.size());
    return double(std::clock() - start) * 1000 / CLOCKS_PER_SEC;
}

void HeroSixSuperWeapons(benchmark::State &state) {
    DataFolder::UseTemporary();
    const int health = int(state.range(1));
    ScreenHooks::showOffer.Clear();
    EnterBattle(Racks[state.range(0)]);
    for (int frame = 0; frame < WarmUpFrames; ++frame) Frame(frame, health);
    std::vector<double> times;
    for (auto _ : state) times.push_back(Frame(int(times.size()), health));
    std::ranges::sort(times);
    state.counters["worst_of_100_ms"] = times[times.size() * 99 / 100];
    state.counters["monsters"] = MonstersHelper::EnemyCount();
    if (!BattleStatus::IsRunning()) state.SkipWithError("the battle stands still");
    World::Get().Clear();
}
// Monsters that take about ten hits and are replaced, and monsters that never fall.
BENCHMARK(HeroSixSuperWeapons)
    ->ArgNames({"rack", "health"})
    ->ArgsProduct({{0, 1, 2, 3}, {600, 1000000}})
    ->Iterations(Frames)
    ->Unit(benchmark::kMillisecond);

}  // namespace
